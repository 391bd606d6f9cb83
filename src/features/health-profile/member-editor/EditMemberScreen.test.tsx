/*
 * Runs the whole form in a real stack navigator against a pretended server, and judges it by the
 * toast, the open routes and the requests sent. A test first calls pretend() with the answers that
 * differ from the defaults, then open() to mount the form above a chosen screen, and then acts
 * through press() and fillIn(). pretend() has to come first, because the form asks the server as
 * soon as it is mounted. The neighbouring screens are empty, since the tests read just their names
 * and params.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'
import { EventNames } from '@/analytics/eventNames'
import { useShownToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import { updateUser } from '@/core/user/userSlice'
import { EditMemberScreen } from '@/features/health-profile/member-editor/EditMemberScreen'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { broadcast, openRoutes } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

// Jest records the calls of the mocked broadcaster. clearAllMocks empties that record before each
// test, so that events of one test are not counted in the next.
jest.mock('@/analytics/EventBroadcaster')

const MEERA = { id: 1, name: 'Meera Rao', relationship: 'self' }
/**
 * The two Ashas share a name, so the new member can be told from the old one only by something
 * else, such as the id.
 */
const OLD_ASHA = { id: 2, name: 'Asha Rao', relationship: 'parent' }
const NEW_ASHA = { id: 9, name: 'Asha Rao', relationship: 'child' }
const MASTER_TAGS = [{ id: 10, name: 'Diabetes', child_tags: [{ id: 11, name: 'Type 1' }] }]
const ACCOUNT = {
  customer_relation: { name: 'Asha Rao', dob: '1990-04-02', gender: 'f', relationship: 'parent' },
  health_profile: { physique: { height: '5.4' } },
  health_conditions: [{ master_tag_id: 11, name: 'Type 1', parent_path: [1, 2, 10] }],
}

/** The answers by method and end of the path. Each request takes the next answer, and the last one stays. */
type Answers = Record<string, (Answer | Promise<Answer>)[]>

/**
 * NEW_ASHA is in the family that the server gives, but not in the store that open() fills. That is
 * what makes her the new member.
 */
const ANSWERS: Answers = {
  'GET /master_health_tags/': [[200, { results: MASTER_TAGS }]],
  'GET /account/2/': [[200, ACCOUNT]],
  'GET /customer/': [[200, { result: { customer_relations: [MEERA, OLD_ASHA, NEW_ASHA] } }]],
  'GET /relation/': [[200, { members: [] }]],
  'POST /account/': [[201, {}]],
  'PATCH /account/2/': [[200, {}]],
  'PATCH /health_tag/': [[200, {}]],
}

function pretend(answers: Answers = {}) {
  // The copy keeps ANSWERS untouched by the shift() below. The given answers are added uncopied,
  // because structuredClone throws on a Promise.
  const left = structuredClone({ ...ANSWERS })
  Object.assign(left, answers)
  return pretendServer(({ method, address }) => {
    // Just the method and the end of the address count, and the first match wins. Without a match
    // the answer is undefined, as in the test of the lost answer.
    const key = Object.keys(left).find(name => {
      const [verb, end] = name.split(' ') as [string, string]
      return verb === method && address.endsWith(end)
    })
    const list = left[key ?? ''] ?? []
    // [[500], [200, x]] gives 500 once, then 200 for every later request.
    return list.length > 1 ? list.shift() : list[0]
  })
}

const Stack = createNativeStackNavigator()
const Nothing = () => null
const Toast = () => <Text testID="toast">{useShownToast()?.text1}</Text>

/**
 * Mounts the form on top of a given navigation state, so that going back has somewhere to lead.
 * Profile as the screen below is not a route of its own but is shown inside HomeContainer, so the
 * stack then has two routes instead of three. The toast stands outside the navigator and can still
 * be read after the form has closed.
 */
async function open(params: RouteParams['HealthProfileEditMemberScreen'], below = 'HealthProfileRecordView') {
  const store = freshStore()
  store.dispatch(updateUser({ customer_relations: [MEERA, OLD_ASHA] as never }))
  const routes = [
    { name: 'HomeContainer', params: { screen: below === 'Profile' ? 'Profile' : 'Home' } },
    ...(below === 'Profile' ? [] : [{ name: below }]),
    { name: 'HealthProfileEditMemberScreen', params },
  ]
  await renderAsync(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Stack.Navigator>
          {['HomeContainer', 'HealthProfileRecordView', 'HealthProfileIntroScreen'].map(screenNamed)}
          {['HealthProfilePage', 'Profile'].map(screenNamed)}
          <Stack.Screen name="HealthProfileEditMemberScreen" component={EditMemberScreen as ComponentType} />
        </Stack.Navigator>
      </NavigationContainer>
      <Toast />
    </Provider>,
  )
}
const screenNamed = (name: string) => <Stack.Screen key={name} name={name} component={Nothing} />

/**
 * Waits for an enabled control, so a press that follows a request also waits until the form is no
 * longer busy.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEventAsync.press(await screen.findByRole(role, { name, disabled: false }))
const toast = (words: string) => waitFor(() => expect(screen.getByTestId('toast')).toHaveTextContent(words))
const names = () => openRoutes()?.map(({ name }) => name)
const bodies = (sent: SentRequest[], method: string) =>
  sent.filter(request => request.method === method).map(({ body }) => body)

async function fillIn() {
  await fireEventAsync.changeText(screen.getByLabelText('Full Name'), 'Asha Rao')
  await press(/^Gender/)
  await press('Female', 'radio')
  await press(/^Date of Birth/)
  await fireEventAsync(screen.getByTestId('day'), 'press')
}

// Jest lifts this call above the imports, so the factory may not use outside variables and fetches
// Pressable itself. Months count from 0, so the date is 31 January at local midnight. The tests
// expect 2020-01-31 to be sent; a conversion to UTC would give the 30th in time zones ahead of it.
jest.mock('@/ui/dialogs/DatePickerDialog', () => {
  const { Pressable } = jest.requireActual('react-native')
  return {
    DatePickerDialog: ({ onPick }: { onPick: (date: Date) => void }) => (
      <Pressable testID="day" onPress={() => onPick(new Date(2020, 0, 31))} />
    ),
  }
})

beforeAll(loadSheets)
beforeEach(() => jest.clearAllMocks())

test('nothing of a member can be edited or saved before the account has come', async () => {
  pretend({ 'GET /account/2/': [[500], [200, ACCOUNT]] })
  await open({ userId: 2 })
  await toast('Something went wrong. Please try again.')
  expect(screen.queryByLabelText('Full Name')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Update Profile' })).toBeNull()
  await press('Try again')
  expect(await screen.findByDisplayValue('Asha Rao')).toBeOnTheScreen()
  // The account is there now, but nothing has been changed, so there is still nothing to save.
  expect(screen.queryByRole('button', { name: 'Update Profile' })).toBeNull()
})

test('if the open form is opened for another member, it forgets the first one', async () => {
  const ravi = { ...ACCOUNT, customer_relation: { ...ACCOUNT.customer_relation, name: 'Ravi Rao' } }
  pretend({ 'GET /account/3/': [[200, ravi]] })
  await open({ userId: 2 })
  await fireEventAsync.changeText(await screen.findByLabelText('Full Name'), 'Asha Iyer')
  // The open route gets new params here instead of a second screen being added. The key on Editor
  // exists for this case.
  await act(async () => navigationRef.navigate('HealthProfileEditMemberScreen', { userId: 3 }))
  expect(await screen.findByDisplayValue('Ravi Rao')).toBeOnTheScreen()
})

test('without the list of conditions the form works, and the list is asked for when it is needed', async () => {
  // A failure when the form opens, an empty list at the first press, and the real list at the
  // second.
  const sent = pretend({
    'GET /master_health_tags/': [[500], [200, { results: [] }], [200, { results: MASTER_TAGS }]],
  })
  await open({ userId: 2 })
  await toast('Something went wrong. Please try again.')
  await press('Medical Conditions')
  await press('Add Conditions')
  // The button works again once the request is over. Without this wait, the check below could pass
  // merely because the sheet had not opened yet.
  await screen.findByRole('button', { name: 'Add Conditions', disabled: false })
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull()

  await press('Add Conditions')
  await press('Diabetes', 'checkbox')
  await press('Save')
  await press('Update Profile')
  await waitFor(() => expect(names()).toEqual(['HomeContainer', 'HealthProfilePage']))
  const tag = { is_potential_tag: false, is_family: false }
  // Type 1 was stored without the two flags and is sent with them. The paths follow the tree:
  // Diabetes has [1, 2], and its child adds 10.
  expect(bodies(sent, 'PATCH').at(-1)).toEqual({
    customer_relation_id: 2,
    health_conditions: [
      { master_tag_id: 10, name: 'Diabetes', parent_path: [1, 2], ...tag },
      { master_tag_id: 11, name: 'Type 1', parent_path: [1, 2, 10], ...tag },
    ],
    family_conditions: [],
  })
})

test('a stored condition that the company’s list no longer has stays when others are chosen', async () => {
  const gout = { master_tag_id: 77, name: 'Gout', parent_path: [1, 2] }
  const sent = pretend({ 'GET /account/2/': [[200, { ...ACCOUNT, health_conditions: [gout] }]] })
  await open({ userId: 2 })
  await press('Medical Conditions')
  await press('Add Conditions')
  await press('Diabetes', 'checkbox')
  await press('Save')
  expect(screen.getByText('Gout')).toBeOnTheScreen()
  await press('Update Profile')
  await waitFor(() => expect(names()).toEqual(['HomeContainer', 'HealthProfilePage']))
  // toMatchObject wants arrays of equal length, so the list holds just these two. Choosing
  // Diabetes does not choose its child Type 1.
  expect(bodies(sent, 'PATCH').at(-1)).toMatchObject({
    health_conditions: [{ name: 'Diabetes' }, gout],
  })
})

test('an emptied list is sent, and the member’s page shows what was typed', async () => {
  // The first save is refused with two messages, and the toast has to show the one for the email.
  const sent = pretend({
    'PATCH /account/2/': [
      [400, { email: ['No such address.'], error: 'No' }],
      [200, {}],
    ],
  })
  await open({ userId: 2, customer: { id: 2, name: 'Old name', age: 1 } })
  await fireEventAsync.changeText(await screen.findByLabelText('Full Name'), 'Asha Iyer')
  await press('Medical Conditions')
  await press('Remove Type 1')
  await press('Update Profile')
  await toast('No such address.')
  await press('Update Profile')
  await waitFor(() => expect(names()).toEqual(['HomeContainer', 'HealthProfilePage']))
  // The params began with "Old name" and no gender, so both values must come from what was loaded
  // and typed.
  expect(openRoutes()?.at(-1)?.params).toEqual({
    customer: expect.objectContaining({ id: 2, name: 'Asha Iyer', gender: 'f', age: expect.any(Number) }),
  })
  expect(bodies(sent, 'PATCH').at(-1)).toEqual({
    customer_relation_id: 2,
    health_conditions: [],
    family_conditions: [],
  })
})

// The columns are the origin in the params, the screen below the form, and the routes open at the
// end. From Profile, that route is added above the record view, but where HomeContainer already
// shows Profile, the form just closes. From HealthProfile, the new member's page replaces the
// record view as well as the form.
test.each([
  ['HealthProfileIntroScreen', 'HealthProfileIntroScreen', ['HomeContainer', 'HealthProfileIntroScreen']],
  ['Profile', 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView', 'Profile']],
  ['Profile', 'Profile', ['HomeContainer']],
  [undefined, 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView']],
  ['HealthProfile', 'HealthProfileRecordView', ['HomeContainer', 'HealthProfilePage']],
] as const)('a new member, begun from %s above %s, leads to %j', async (from, below, expected) => {
  const sent = pretend()
  await open({ from }, below)
  await fillIn()
  await press('Create Profile')
  await toast('Profile has been created')
  await waitFor(() => expect(names()).toEqual(expected))
  expect(bodies(sent, 'POST')).toEqual([{ name: 'Asha Rao', dob: '2020-01-31', gender: 'Female' }])
  // The POST is answered with an empty object, so the new member has to be found in the family
  // read afterwards: id 9 was not in the store, id 2 was.
  if (from === 'HealthProfile') expect(openRoutes()?.at(-1)?.params).toEqual({ customer: NEW_ASHA })
})

test('a refused member can be sent again; once taken, a failed reading of the family closes the form', async () => {
  const sent = pretend({
    'POST /account/': [
      [400, { error: 'Not today' }],
      [201, {}],
    ],
    'GET /customer/': [[500], [200, { result: {} }]],
  })
  await open({ from: 'HealthProfile' })
  // The empty form is refused before anything is sent. Hence three events are expected below, but
  // two POSTs.
  await press('Create Profile')
  await toast('Gender is required')
  await fillIn()
  await press('Create Profile')
  await toast('Not today')
  await press('Create Profile')
  await waitFor(() => expect(names()).toEqual(['HomeContainer', 'HealthProfileRecordView']))
  await toast('Profile has been created')
  expect(bodies(sent, 'POST')).toHaveLength(2)
  const told = broadcast(EventNames.createProfileClicked).map(({ status }) => status)
  expect(told).toEqual(['Failed', 'Failed', 'Success'])
  // The family is read again after a failure. Otherwise the new member would be missing there.
  const readings = () => sent.filter(({ address }) => address.endsWith('/customer/'))
  // The second reading may take longer than the one second that waitFor allows by default.
  await waitFor(() => expect(readings()).toHaveLength(2), { timeout: 4_000 })
})

test.each([
  ['has them', [MEERA, OLD_ASHA, NEW_ASHA], 1],
  ['lacks them', [MEERA, OLD_ASHA], 2],
])('after a lost answer nobody is added twice: the family %s', async (_what, customer_relations, posts) => {
  // With undefined the first POST gets no answer, so the form cannot know whether the member was
  // added. If the family then has id 9, that member is changed by a PATCH with the new name. If
  // not, a second POST is sent.
  const sent = pretend({
    'POST /account/': [undefined, [201, {}]],
    'GET /customer/': [[200, { result: { customer_relations } }]],
    'PATCH /account/9/': [[500], [200, {}]],
  })
  await open({ from: 'HealthProfileIntroScreen' }, 'HealthProfileIntroScreen')
  await fillIn()
  await press('Create Profile')
  await toast('Something went wrong. Please try again.')
  await fireEventAsync.changeText(screen.getByLabelText('Full Name'), 'Asha Iyer')
  // Where the member is found, the first PATCH fails with 500, so one press is not enough. Each
  // round presses again until the toast tells of success.
  await waitFor(async () => {
    await press('Create Profile')
    expect(screen.getByTestId('toast')).toHaveTextContent('Profile has been created')
  })
  expect(names()).toEqual(['HomeContainer', 'HealthProfileIntroScreen'])
  expect(bodies(sent, 'POST')).toHaveLength(posts)
  const changed = sent.findLast(({ address }) => address.endsWith('/account/9/'))
  if (posts === 1) expect(changed?.body).toMatchObject({ name: 'Asha Iyer' })
})

test('an answer that comes after the customer has left opens nothing', async () => {
  // A Promise runs its executor at once, so answer is already the resolve function when the form
  // opens, and the test decides when the POST is answered.
  let answer = (_: Answer) => {}
  pretend({ 'POST /account/': [new Promise(resolve => (answer = resolve))] })
  await open({ from: 'HealthProfile' })
  await fillIn()
  await press('Create Profile')
  await press('Back')
  await act(async () => answer([201, {}]))
  await toast('Profile has been created')
  expect(names()).toEqual(['HomeContainer', 'HealthProfileRecordView'])
})

// Without a userId the form is for a new member. From HealthProfile, back leads to Profile for
// member 2, but to the screen below for a new member. From Profile, a new member's form leads back
// there.
test.each([
  [2, 'HealthProfile', 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView', 'Profile']],
  [2, 'HealthProfile', 'Profile', ['HomeContainer']],
  [2, undefined, 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView']],
  [undefined, 'Profile', 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView', 'Profile']],
  [undefined, 'Profile', 'Profile', ['HomeContainer']],
  [undefined, 'HealthProfile', 'HealthProfileRecordView', ['HomeContainer', 'HealthProfileRecordView']],
] as const)(
  'back from member %s, opened by %s above %s, leads to %j',
  async (userId, from, below, expected) => {
    pretend()
    await open({ userId, from }, below)
    await press('Back')
    expect(names()).toEqual(expected)
  },
)
