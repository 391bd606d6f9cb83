/*
 * Drives the profile form through its labels, as a customer would, and checks which changes reach
 * a pretended server, in which order and with which fields. `show` seeds the store, opens the
 * screen and returns a function that lists the requests sent so far, without those that only read.
 * Each step is followed by a pause, so that answers and the state they change have settled before
 * anything is expected. The name of the front route tells whether the form has been left.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { updateUser } from '@/core/user/userSlice'
import { GeneralProfile } from '@/features/profile/personal-details/GeneralProfile'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { openRoutes, showScreen } from '@/testing/showScreen'

const MEERA = {
  id: 7,
  user_id: 'u7',
  first_name: 'Meera',
  last_name: 'Rao',
  email: 'meera@example.com',
  gender: 'female',
  dob: '1988-04-17',
}

const Screen = () => (
  <GeneralProfile
    navigation={useNavigation<ScreenProps<'GeneralProfileEdit'>['navigation']>()}
    route={useRoute<ScreenProps<'GeneralProfileEdit'>['route']>()}
  />
)

type Serve = (request: SentRequest) => Answer | Promise<Answer>

/** The server answers changes with `serve`, and requests for the record with `stored`. */
async function show(stored: object, serve: Serve) {
  // The store holds the record before the screen opens, so the form is there at once. The GET that
  // follows returns the same record and therefore changes no field.
  const store = freshStore()
  store.dispatch(updateUser(stored))
  const sent = pretendServer(request =>
    request.method === 'GET' ? [200, { result: stored, members: [] }] : serve(request),
  )
  await showScreen(<Screen />, { name: 'GeneralProfileEdit', leadsTo: ['GeneralProfileView'], store })
  await pause()
  // The list is worked out anew at each call, so a test can call it after every step and slice off
  // what it has already checked.
  return () => sent.filter(({ method }) => method !== 'GET').map(({ method, body }) => [method, body])
}

/**
 * Real time passes here, inside `act`, so that promise callbacks and the renders they cause are
 * done before the next expectation.
 */
const pause = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 20)))
const type = (label: string, text: string) => fireEventAsync.changeText(screen.getByLabelText(label), text)
const leave = (label: string) => fireEventAsync(screen.getByLabelText(label), 'blur')
const front = () => openRoutes()?.at(-1)?.name

async function save() {
  await fireEventAsync.press(screen.getByLabelText('Save'))
  await pause()
}

test('a new record gets its birth date afterwards, and isn’t created a second time when that fails', async () => {
  let isDateRefused = true
  // Without `user_id` the record counts as not yet created, so the first save is a POST. The `id`
  // stays, which is what makes the form appear without waiting.
  const { user_id: _, ...stored } = MEERA
  const changes = await show(stored, ({ method }) =>
    method === 'POST' ? [201, { result: MEERA }] : isDateRefused ? [400, { dob: ['Not yet.'] }] : [200, {}],
  )
  await save()
  // The email equals the one on record and is left out. The birth date is missing too, because it
  // follows in a request of its own.
  const details = { first_name: 'Meera', last_name: 'Rao', return_self_relation: true, gender: 'female' }
  expect(changes()).toEqual([
    ['POST', details],
    ['PATCH', { dob: '1988-04-17' }],
  ])
  expect(screen.getByText('Not yet.')).toBeVisible()
  expect(front()).toBe('GeneralProfileEdit')

  isDateRefused = false
  await save()
  // The POST succeeded although the date was refused, so the second save is one PATCH with the
  // details and the date together.
  expect(changes().slice(2)).toEqual([['PATCH', { ...details, dob: '1988-04-17' }]])
  expect(front()).toBe('GeneralProfileView')
})

test('a birth date is saved when it is left complete, and changes arrive in their order', async () => {
  const answers: ((answer: Answer) => void)[] = []
  // Every change stays unanswered until the test calls its entry in `answers`, which makes it
  // possible to edit further while a request is under way.
  const changes = await show(MEERA, () => new Promise(resolve => answers.push(resolve)))
  await type('Day', '1')
  await leave('Day')
  // April has 30 days, so 31 gives an error and no request. The 18th makes the date real again and
  // is the first to be sent.
  await type('Day', '31')
  await leave('Day')
  expect(screen.getByText('Please enter a valid date')).toBeVisible()
  await type('Day', '18')
  await leave('Day')
  await type('Month', '05')
  await leave('Month')
  await type('Month', '06')
  await leave('Month')
  await save()
  // Two months and a full save have followed by now, yet only the first request is out: the others
  // wait for its answer.
  expect(changes()).toEqual([['PATCH', { dob: '1988-04-18' }]])

  // The refusal concerns 18 April, which the customer has already replaced, so its message isn't
  // shown. Of the waiting dates only the last, 18 June, is sent; 18 May is skipped.
  await act(async () => answers[0]!([400, { dob: ['Too late.'] }]))
  await pause()
  expect(screen.queryByText('Too late.')).toBeNull()
  expect(changes().slice(1)).toEqual([['PATCH', { dob: '1988-06-18' }]])

  await act(async () => answers[1]!([200, {}]))
  await pause()
  expect(changes().slice(2)).toMatchObject([['PATCH', { first_name: 'Meera', dob: '1988-06-18' }]])
  await act(async () => answers[2]!([200, {}]))
  await pause()
  expect(front()).toBe('GeneralProfileView')
})

// Each row gives the typed name, the surname on record, and the two names to be stored. The
// surname is split off only where it ends the typed text as a whole word with something before it:
// “Raoul” doesn't end in the word “Rao”, and “Rao” alone stays a first name. A surname that was
// null stays null.
test.each([
  ['Meera Devi', 'Rao', 'Meera Devi', ''],
  ['Meera Devi Rao ', 'Rao', 'Meera Devi', 'Rao'],
  ['Meera Maria de la Cruz', 'de la Cruz', 'Meera Maria', 'de la Cruz'],
  ['Meera D’Souza', 'Rao', 'Meera D’Souza', ''],
  ['Meera Raoul', 'Rao', 'Meera Raoul', ''],
  ['Rao', 'Rao', 'Rao', ''],
  ['Meera Rao', '', 'Meera Rao', ''],
  ['Meera Rao', null, 'Meera Rao', null],
])('“%s” with the surname %p is stored as “%s” and %p', async (typed, surname, first_name, last_name) => {
  const changes = await show({ ...MEERA, last_name: surname }, () => [200, {}])
  // `join` writes null as nothing, so 'Meera' and null give 'Meera ' and the trim removes the
  // space that is left.
  expect(screen.getByLabelText('Your full name').props.value).toBe(['Meera', surname].join(' ').trim())
  await type('Your full name', typed)
  await save()
  expect(changes()).toMatchObject([['PATCH', { first_name, last_name }]])
})

test.each([
  ['an address on record is accepted, and not sent', 'thomas+home@example.com', undefined],
  ['a new one loses the space at its end', 'thomas@example.com ', 'thomas@example.com'],
])('%s, and an unchanged name stays as it was', async (_what, typed, email) => {
  const names = { first_name: 'Thomas', last_name: 'Thomas' }
  const changes = await show({ ...MEERA, ...names, email: 'thomas+home@example.com' }, () => [200, {}])
  await type('Your email', typed)
  await save()
  const others = { return_self_relation: true, gender: 'female', dob: '1988-04-17' }
  // Spreading an undefined `email` adds no key, so the first row expects a request without an
  // email.
  expect(changes()).toEqual([['PATCH', { ...names, ...others, ...(email && { email }) }]])
})

test('without the stored record there is no form that could write over it', async () => {
  let isReachable = false
  // An undefined answer stands for a server that doesn't respond. Here the store isn't seeded, so
  // the screen depends on this request.
  pretendServer(() => (isReachable ? [200, { result: MEERA }] : undefined))
  await showScreen(<Screen />, { name: 'GeneralProfileEdit' })
  await pause()
  expect(screen.queryByLabelText('Save')).toBeNull()
  isReachable = true
  await fireEventAsync.press(screen.getByText('Try again'))
  await pause()
  expect(screen.getByLabelText('Your full name').props.value).toBe('Meera Rao')
})
