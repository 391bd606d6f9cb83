/*
 * Tests the list of doctors and the form for a new one together, the way a screen joins them.
 * `Host` plays that screen: it owns both refs and the choice, and writes what it is told into
 * `heard`. A pretended server supplies the answers and records the requests, so the tests can
 * check what was sent as well as what is shown.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { useRef, useState } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { useShownToast } from '@/core/messages/toast'
import { AddDoctorBottomSheet } from '@/features/profile/doctors/AddDoctorBottomSheet'
import { SelectDoctorBottomSheet } from '@/features/profile/doctors/SelectDoctorBottomSheet'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

const RAO: Doctor = { id: 7, name: 'Asha Rao', mobile_number: '9811111111' }
/**
 * The empty number brings out the "N/A" in the row.
 */
const SEN: Doctor = { id: 8, name: 'Joy Sen', mobile_number: '' }
/**
 * Collects chosen doctors and the word "saved" in the order of the calls, so the tests can check
 * that order too.
 */
const heard: unknown[] = []

/**
 * Both sheets report to the same `choose`, so a doctor who was just added becomes the choice like
 * a tapped one. The toast's text is drawn into an element with a test id, where the tests can read
 * it.
 */
function Host({ doctors, profilePage }: { doctors: Doctor[]; profilePage?: boolean }) {
  const list = useRef<SheetMethods>(null)
  const form = useRef<SheetMethods>(null)
  const [selectedDoctor, setSelectedDoctor] = useState<Doctor>()
  function choose(doctor: Doctor) {
    heard.push(doctor)
    setSelectedDoctor(doctor)
  }
  return (
    <>
      <Text onPress={() => list.current?.expand()}>Doctors</Text>
      <SelectDoctorBottomSheet
        doctorSheetRef={list}
        addDoctorSheetRef={form}
        {...{ doctors, profilePage, selectedDoctor }}
        setSelectedDoctor={choose}
      />
      <AddDoctorBottomSheet
        addDoctorSheetRef={form}
        onSaveDoctor={() => heard.push('saved')}
        setSelectedDoctor={choose}
      />
      <Text testID="toast">{useShownToast()?.text1}</Text>
    </>
  )
}

/**
 * `getByText` throws unless exactly one element matches, so this also proves that the text is
 * there once.
 */
const press = (text: string) => fireEventAsync.press(screen.getByText(text))
const field = (name: string) => screen.getByTestId(`order-doctor-${name}`)

async function openList(host: Parameters<typeof Host>[0]) {
  await showScreen(<Host {...host} />, { name: 'Profile' })
  await press('Doctors')
}

/**
 * Takes the customer's way to the form, through the list's add row, and so covers the change from
 * one sheet to the other.
 */
async function openForm() {
  await openList({ doctors: [] })
  await press('Add New Doctor')
}

async function fill(name: string, number: string) {
  await fireEventAsync.changeText(field('name'), name)
  await fireEventAsync.changeText(field('number'), number)
}

beforeAll(loadSheets)
// `splice(0)` empties the array in place, since `Host` and the tests share this one array.
beforeEach(() => heard.splice(0))

test('a tapped doctor is chosen, reported and marked when the list opens again', async () => {
  await openList({ doctors: [RAO, SEN] })
  expect(screen.getByText('Select Doctor')).toBeVisible()
  expect(screen.getByText('+91 - N/A')).toBeVisible()
  await press('Asha Rao')
  expect(heard).toEqual([RAO])
  expect(screen.queryByText('Asha Rao')).not.toBeVisible()
  await press('Doctors')
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Asha Rao/)
})

// The row is pressed although it is no radio button, to show that a tap on it reports nothing.
test('where doctors are only looked at, they can’t be chosen, but added', async () => {
  await openList({ doctors: [RAO], profilePage: true })
  expect(screen.queryAllByRole('radio')).toEqual([])
  await press('Asha Rao')
  expect(heard).toEqual([])
  await press('Add New Doctor')
  expect(field('name')).toBeVisible()
})

// The second row has two faults, and the complaint about the name wins because the name is checked
// first. There "Dr. " is cut off and the digit in "Rao 2" is refused. "5811111111" has ten digits
// but the wrong first one, and "981111111" has nine. `sent` stays empty, as the check comes before
// any request.
test.each([
  ['  ', '9811111111', 'Please enter a valid name'],
  ['Dr. Rao 2', '981', 'Name should not contain special characters or numbers'],
  ['राव', '9811111111', 'Name should not contain special characters or numbers'],
  ['Rao', '5811111111', 'Please enter a valid 10-digit phone number'],
  ['Rao', '981111111', 'Please enter a valid 10-digit phone number'],
])('the name "%s" with the number %s is refused', async (name, number, complaint) => {
  const sent = pretendServer(() => [200, []])
  await openForm()
  await fill(name, number)
  await press('Add Doctor')
  expect(screen.getByTestId('toast')).toHaveTextContent(complaint)
  expect(field('name').props.value).toBe(name)
  expect(sent).toEqual([])
})

// Dots, the apostrophe, the title and outer blanks are gone from what is sent, so these names pass
// the check for letters.
test.each([
  ['S. Rao', 'S Rao'],
  ['Dr. S. Rao', 'S Rao'],
  ['Mary D’Souza ', 'Mary DSouza'],
])('“%s” is added as “%s”', async (typed, doctor_name) => {
  const sent = pretendServer(() => [201, {}])
  await openForm()
  await fill(typed, '9811111111')
  await press('Add Doctor')
  expect(sent).toMatchObject([{ body: { doctor_name } }])
})

test('a doctor is sent once; after a failure the texts are still there, after a success the host knows', async () => {
  // The request stays open until the test calls `answer`. That way the second press surely falls
  // into the time when the first request is still running.
  let answer: (answer: Answer) => void = () => undefined
  const sent = pretendServer(() => new Promise(resolve => (answer = resolve)))
  await openForm()
  await fill(' Rao ', '9811111111')
  // Several elements can carry this label, so the last one is taken as the button.
  const button = screen.getAllByLabelText('Add Doctor').at(-1)!
  await fireEventAsync.press(button)
  await fireEventAsync.press(button)
  expect(sent).toMatchObject([{ method: 'POST', body: { doctor_name: 'Rao', doctor_number: '9811111111' } }])
  // After the refusal the field still has its outer blanks, although "Rao" was sent without them.
  await act(async () => answer([400]))
  expect(screen.getByTestId('toast')).toHaveTextContent('Something went wrong, please try again')
  expect(field('name').props.value).toBe(' Rao ')

  await fireEventAsync.press(button)
  await act(async () => answer([201, { id: 9, doctor_name: ' Rao ', doctor_number: '9811111111' }]))
  // The doctor comes before "saved", in the order in which `finish` reports them.
  expect(heard).toEqual([{ id: 9, name: ' Rao ', mobile_number: '9811111111' }, 'saved'])
  expect(screen.queryByTestId('order-doctor-name')).toBeNull()
})

// The first POST gets no answer. If the account then lists Rao with the same number, the retry
// takes him from there and one POST is all. If it holds just Asha Rao, nothing matches and a
// second POST follows.
test.each([
  ['has them', [{ id: 9, name: 'Rao', mobile_number: '9811111111' }], 1],
  ['has them, by its other name for the number', [{ id: 9, name: 'Rao', number: '9811111111' }], 1],
  ['lacks them', [RAO], 2],
])('after a lost answer no doctor is added twice: the account %s', async (_what, doctors, posts) => {
  let isLost = true
  const sent = pretendServer(({ method }) => {
    if (method === 'GET') return [200, doctors]
    return isLost ? undefined : [201, { id: 9, doctor_name: 'Rao', doctor_number: '9811111111' }]
  })
  await openForm()
  await fill('Rao', '9811111111')
  const button = screen.getAllByLabelText('Add Doctor').at(-1)!
  await fireEventAsync.press(button)
  isLost = false
  // A press can come while the first try is still running, so it is repeated until the doctor has
  // been reported.
  await waitFor(async () => {
    await fireEventAsync.press(button)
    expect(heard).toMatchObject([{ id: 9, name: 'Rao' }, 'saved'])
  })
  // Lookups are left out of the count, since a GET adds nobody.
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(posts)
})
