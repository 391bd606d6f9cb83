/*
 * Runs the records view against a pretended server and checks what remains on the screen after
 * deletions and failed reloads. `Records` plays the owner of the rows: it keeps them in its state
 * and hands them back to the view. Each test prepares the server's answers, shows the view, acts
 * through its buttons or through the app's own signals, and then looks for texts.
 */
import { act, fireEventAsync, screen, within } from '@testing-library/react-native'
import { useState } from 'react'
import { useShownSnackbar } from '@/core/messages/snackbar'
import type { RecordRow } from '@/features/health-profile/member-page/records/recordRows'
import { RecordsView } from '@/features/health-profile/member-page/records/RecordsView'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { showScreen } from '@/testing/showScreen'
import { retryFailedLoads } from '@/ui/failures/failedLoads'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')
beforeAll(loadSheets)

const ASHA = { id: 11, name: 'Asha Rao' }

/**
 * Puts the snackbar's text on the screen, so a test can look for a message there.
 */
const ShownMessage = () => <Text>{useShownSnackbar()?.text}</Text>

const Records = () => {
  const [recordData, setRecordData] = useState<RecordRow[]>([])
  return (
    <RecordsView
      id={ASHA.id}
      customer={ASHA}
      doctorSheetRef={{ current: null }}
      listRef={{ current: null }}
      setIsScrollButtonVisible={() => {}}
      recordData={recordData}
      setRecordData={setRecordData}
    />
  )
}

test('a reading that was deleted leaves the histories of the others of its kind, too', async () => {
  const [last, first] = ['2024-03-06T08:00:00', '2024-03-05T08:00:00']
  const sugar = { value: 97, blood_sugar_type: 'FBS' }
  const trend = [
    { timestamp: last, value: { systolic_value: 310, diastolic_value: 93 } },
    { timestamp: first, value: { systolic_value: 121, diastolic_value: 82 } },
  ]
  // The third reading has the same moment as the first but is of another kind. It would lose its
  // history if deleted readings were matched by their time alone.
  const vitals = [
    { id: 1, timestamp: last, vital: 'blood-pressure', trend },
    { id: 2, timestamp: first, vital: 'blood-pressure', trend },
    { id: 3, timestamp: last, vital: 'blood-sugar', trend: [{ timestamp: last, value: sugar }] },
  ]
  // The list is the same before and after the deletion, so a fresh answer can't be what removes
  // the 310.
  pretendServer(({ method }) => [
    200,
    method === 'GET' ? { timeline: vitals.map(({ id }) => ({ id, type: 'vitals' })), vitals } : {},
  ])
  await showScreen(<Records />, { name: 'HealthProfilePage' })
  const [mistyped] = await screen.findAllByTestId('record')
  // The value stands in the histories of both blood pressure cards and once more as the first
  // card's own reading.
  expect(screen.getAllByText('310')).toHaveLength(3)
  await fireEventAsync.press(within(mistyped!).getByRole('button', { name: saying('More actions') }))
  await fireEventAsync.press(screen.getByRole('menuitem', { name: 'Delete' }))
  await fireEventAsync.press(screen.getByRole('button', { name: 'Yes, Delete' }))
  expect(screen.queryByText('310')).toBeNull()
  // One blood pressure card is left, with 121 as its value and in its history.
  expect(screen.getAllByText('121')).toHaveLength(2)
  expect(screen.getAllByText('97')).toHaveLength(2)
})

test.each([
  ['among others', ['Fever'], /^We couldn’t load these records/],
  ['as the first', [], /^One place to store/],
])('a record stored elsewhere %s shows once the lost list has come', async (_where, notes, words) => {
  const records = (...texts: string[]): Answer => [
    200,
    {
      timeline: texts.map((_, id) => ({ id, type: 'consultations' })),
      consultations: texts.map((additional_text, id) => ({ id, additional_text })),
    },
  ]
  // The list as it was, then a request without an answer, then the list with the new record.
  const answers = [records(...notes), undefined, records(...notes, 'Cough')]
  pretendServer(() => answers.shift())
  await showScreen(<Records />, { name: 'HealthProfilePage' })
  // Without notes, the text for an empty list is there from the start and has to survive the lost
  // reload.
  await screen.findByText(notes[0] ?? words)
  await act(async () => tellRecordsChanged())
  expect(await screen.findByText(words)).toBeOnTheScreen()
  // The view has marked its records as old, so it takes part in this retry and asks for the third
  // answer.
  await act(async () => retryFailedLoads())
  expect(await screen.findByText('Cough')).toBeOnTheScreen()
  expect(screen.queryByText(words)).toBeNull()
})

test('a reading that isn’t found to be deleted waits for the list, also after another was deleted', async () => {
  const times = ['2024-03-06T08:00:00', '2024-03-05T08:00:00']
  const vitals = times.map((timestamp, id) => ({ id, timestamp, vital: 'blood-sugar', trend: [] }))
  const list: Answer = [200, { timeline: vitals.map(({ id }) => ({ id, type: 'vitals' })), vitals }]
  // The second list never comes, so the view stays in the state of waiting for it.
  const lists = [list, new Promise<Answer>(() => {})]
  // The first deletion succeeds, and the second finds no such reading.
  const deletions: Answer[] = [[200, {}], [404]]
  pretendServer(({ method }) => (method === 'GET' ? lists.shift() : deletions.shift()))
  await showScreen(
    <>
      <Records />
      <ShownMessage />
    </>,
    { name: 'HealthProfilePage' },
  )
  await screen.findAllByTestId('record')
  while (deletions.length > 0) {
    // The first card is a different reading in the second round, since the one before it is gone
    // by then.
    await fireEventAsync.press(screen.getAllByRole('button', { name: saying('More actions') })[0]!)
    await fireEventAsync.press(screen.getByRole('menuitem', { name: 'Delete' }))
    await fireEventAsync.press(screen.getByRole('button', { name: 'Yes, Delete' }))
  }
  // Both lists were asked for, so the missing message isn't due to a reload that never began.
  expect(lists).toHaveLength(0)
  expect(screen.queryByText('Failed to delete self test')).toBeNull()
})
