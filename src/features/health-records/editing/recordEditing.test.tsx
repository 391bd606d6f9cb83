/*
 * Runs both forms inside a real navigator against a pretended server, and checks the requests, the
 * messages and the screens left open. `show` mounts a form above a list, `press` and `choose` act
 * as the customer, and `opened` reads the result from the shared `navigationRef`. The message
 * function is replaced by a spy for all tests.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer, type NavigationState } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'
import * as snackbar from '@/core/messages/snackbar'
import { navigationRef } from '@/core/navigation/navigationRef'
import { updateUser } from '@/core/user/userSlice'
import { RecordAdd } from '@/features/health-records/editing/RecordAdd'
import { RecordEdit } from '@/features/health-records/editing/RecordEdit'
import { pickers } from '@/platform/device/files/pickers'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

/**
 * Ids 57 and 58 share a name, so their labels need details; 59 has a name of its own and goes
 * without. The entry "self" is the customer and shows up as "Myself".
 */
const RELATIONS = [
  { id: 2001, name: 'Meera Raghavan', relationship: 'self' },
  { id: 57, name: 'Ravi Nair', relationship: 'child', age: 9 },
  { id: 58, name: 'Ravi Nair', relationship: 'grandparent', age: 81 },
  { id: 59, name: 'Tara Nair', relationship: 'child' },
] as const
const RECORD = { id: 7, name: 'scan.pdf', type: 'report', customer_relation_id: 57 }
/**
 * "Records" is a tab, so leaving takes the nested branch of `stackOf`. `enableNewFlow` means
 * nothing to the form, which has to pass it on unchanged.
 */
const GIVEN = { record: RECORD, enableNewFlow: true, successScreen: 'Records' }

const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()

beforeAll(loadSheets)
// Forgets the recorded calls but keeps the replaced implementations, so `tell` stays silent in
// every test.
beforeEach(() => jest.clearAllMocks())

const Stack = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()
const Nothing = () => null
const HomeContainer = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Nothing} />
    <Tabs.Screen name="Records" component={Nothing} />
  </Tabs.Navigator>
)
/**
 * The cast is needed because the forms expect typed route props, while this navigator is untyped.
 */
const FORMS = { RecordAdd, RecordEdit } as unknown as Record<string, ComponentType>

/**
 * The relations are a read-only tuple, so they are copied into an ordinary array for the action.
 */
const familyCame = () => updateUser({ customer_relations: [...RELATIONS] })
function storeWithFamily() {
  const store = freshStore()
  store.dispatch(familyCame())
  return store
}

/** Opens a form above the list of records. */
async function show(
  name: keyof typeof FORMS,
  params: object,
  answer: () => Answer | Promise<Answer>,
  store = storeWithFamily(),
) {
  // The returned list fills up as requests arrive, so a test can hold on to it from the start and
  // look into it at the end.
  const sent = pretendServer(answer)
  // Index 1 puts the form on top, with an old list below that can be returned to or has to be
  // replaced.
  const initialState = { index: 1, routes: [{ name: 'HealthRecords' }, { name, params }] }
  await renderAsync(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} theme={lightTheme} initialState={initialState}>
        <Stack.Navigator>
          <Stack.Screen name="HomeContainer" component={HomeContainer} />
          <Stack.Screen name="HealthRecords" component={Nothing} />
          <Stack.Screen name={name} component={FORMS[name]!} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return sent
}

/**
 * Takes the last of several matches. `getAllByRole` throws if there is none, so the result is
 * never undefined here.
 */
const press = (name: string | RegExp, role = 'button') =>
  fireEventAsync.press(screen.getAllByRole(role, { name }).at(-1)!)

/**
 * Questions are matched by their beginning, since a button's label also contains the current
 * answer.
 */
async function choose(question: RegExp, answer: string) {
  await press(question)
  await press(answer, 'radio')
}

/** The open screens, the lowest first. The container with the tabs counts as its open tab. */
const opened = () =>
  navigationRef.getRootState()?.routes.map(route => {
    const { name, params, state } = route as { name: string; params?: object; state?: NavigationState }
    // Only a route with a state of its own, such as the mounted container, has an open tab. Other
    // routes are reported by their own name and parameters.
    const tab = state?.routes[state.index]
    return tab ? { name: tab.name, params: tab.params } : { name, params }
  })

// Each row gives the owner and the kind to choose, the change expected in the request and the tab
// expected afterwards. The last row chooses what the record already has, so it expects no request
// but the same way out.
test.each([
  ['to a namesake', 'Ravi Nair (81 Y • Grandparent)', undefined, { customer_relation_id: 58 }, 'reports'],
  ['to the customer', 'Myself', undefined, { attach_to_self: true }, 'reports'],
  ['to the other kind', undefined, 'Prescription', { destination_type: 'prescription' }, 'prescriptions'],
  ['nowhere', 'Ravi Nair (9 Y • Child)', 'Report', undefined, 'reports'],
])('a record goes %s', async (_name, owner, kind, change, list) => {
  const sent = await show('RecordEdit', GIVEN, () => [200, {}])
  if (owner) await choose(/^Who is/, owner)
  if (kind) await choose(/^Type of/, kind)
  await press('Save')
  await waitFor(() =>
    expect(opened()).toMatchObject([
      { name: 'Records', params: { ...GIVEN, record: { id: 7, name: 'scan.pdf', type: {} }, tab: list } },
    ]),
  )
  const body = { record_id: 7, source_type: 'report', ...change }
  expect(sent.map(request => [request.method, request.body])).toEqual(change ? [['PATCH', body]] : [])
})

test('a relative’s record stays theirs if the family comes late, and can be given to the customer', async () => {
  // This store starts without the family, so the label has to come from the record's `owner_name`.
  const store = freshStore()
  const sent = await show('RecordEdit', { record: { ...RECORD, owner_name: 'Ravi' } }, () => [200, {}], store)
  const question = 'Who is the record for?'
  expect(screen.getByRole('button', { name: `${question} Ravi` })).toBeOnTheScreen()
  // The family arrives while the form is open. The label gains its details, although the customer
  // has chosen nothing yet.
  await act(async () => store.dispatch(familyCame()))
  expect(screen.getByRole('button', { name: `${question} Ravi Nair (9 Y • Child)` })).toBeOnTheScreen()
  await choose(/^Who is/, 'Myself')
  await press('Save')
  // The request must not name the relative again, which would show that the late family was taken
  // for a change.
  expect(sent.map(({ body }) => body)).toEqual([
    { record_id: 7, source_type: 'report', attach_to_self: true },
  ])
})

test.each<[string, Answer]>([
  ['works', [200, {}]],
  ['finds nothing, as the lost one has worked', [404]],
])('a deletion is asked about and sent once; the try after a lost answer %s', async (_how, secondAnswer) => {
  // The server reads this variable at each request, so a new value below changes the next answer.
  let answer: Answer = [500]
  const sent = await show('RecordEdit', { record: RECORD }, () => answer)
  await press('Delete')
  await press('DELETE')
  await waitFor(() => expect(tell).toHaveBeenCalledWith("Couldn't delete, Please try again"))
  // After the failure the form is still open, so the deletion can be tried again.
  expect(opened()).toMatchObject([{ name: 'HealthRecords' }, { name: 'RecordEdit' }])

  answer = secondAnswer
  await press('Delete')
  const yes = screen.getByText('DELETE')
  await fireEventAsync.press(yes)
  await waitFor(() =>
    expect(opened()).toMatchObject([
      { name: 'Home' },
      { name: 'HealthRecords', params: { record: RECORD, tab: 'reports' } },
    ]),
  )
  // Two confirmations give two requests. In the 404 row the second counts as done because the same
  // request was lost before.
  expect(sent.map(({ body }) => body)).toEqual([
    { record_id: 7, type: 'report' },
    { record_id: 7, type: 'report' },
  ])
})

test('a record that another phone has deleted leads back to the list', async () => {
  // No request was lost before this one, so a deletion that finds nothing counts as done and
  // brings no message.
  await show('RecordEdit', { record: RECORD }, () => [404])
  await press('Delete')
  await press('DELETE')
  await waitFor(() => expect(opened()).toMatchObject([{ name: 'Home' }, { name: 'HealthRecords' }]))
  expect(tell).not.toHaveBeenCalled()
})

test('a record that a lost change may have moved isn’t called deleted', async () => {
  // The first answer loses the change of kind; the other two meet the deletions.
  const answers: Answer[] = [[500], [404], [404]]
  await show('RecordEdit', { record: RECORD }, () => answers.shift())
  await choose(/^Type of/, 'Prescription')
  await press('Save')
  await waitFor(() => expect(tell).toHaveBeenCalledWith("Couldn't save, Please try again"))
  // The failed save has already given one message, so the deletions bring the count to 2 and 3.
  // The second deletion proves that the first "not found" didn't erase the memory of the lost
  // change.
  for (const tries of [2, 3]) {
    await press('Delete')
    await press('DELETE')
    await waitFor(() => expect(tell).toHaveBeenCalledTimes(tries))
    expect(tell).toHaveBeenLastCalledWith("Couldn't delete, Please try again")
  }
  expect(opened()).toMatchObject([{ name: 'HealthRecords' }, { name: 'RecordEdit' }])
})

test('two taps save once, and an answer that comes after the customer has left leads nowhere', async () => {
  // Replaced by the promise's `resolve` once the request arrives, so the test decides when the
  // answer comes.
  let finish = (_answer: Answer) => {}
  const sent = await show('RecordEdit', GIVEN, () => new Promise(resolve => (finish = resolve)))
  await choose(/^Who is/, 'Tara Nair')
  await press('Save')
  await press('Save')
  // The customer leaves before the answer, so the late success finds the form gone and must not
  // reset the navigation.
  await act(async () => navigationRef.goBack())
  await act(async () => finish([200, {}]))
  expect(sent).toHaveLength(1)
  expect(opened()).toEqual([{ name: 'HealthRecords' }])
})

test('a picked file is stored for a relative; its fresh list takes the place of the old one', async () => {
  // Only the device's picker is replaced. Its result still passes through the chooser and the
  // upload code.
  jest.spyOn(pickers, 'pickDocument').mockResolvedValue({
    uri: 'data:application/pdf,letter',
    name: 'letter.pdf',
    type: 'application/pdf',
    size: 9,
  })
  let answer: Answer = [500]
  const sent = await show('RecordAdd', { type: 'prescription' }, () => answer)
  // Without a file, saving shows the message and sends nothing.
  await press('Save')
  expect(screen.getByText('Please upload a file')).toBeOnTheScreen()

  await press('Upload')
  await press('File')
  await screen.findByText('letter.pdf')
  expect(screen.queryByText('Please upload a file')).toBeNull()
  await choose(/^Who is/, 'Tara Nair')
  await press('Save')
  await waitFor(() => expect(tell).toHaveBeenCalledWith("Couldn't save, Please try again"))

  // The file and the owner aren't chosen again, so this try works only if the failure has left
  // them in place.
  answer = [200, {}]
  await press('Save')
  // One list, not two: the old one below the form has been removed along with it.
  await waitFor(() => expect(opened()).toEqual([{ name: 'HealthRecords' }]))
  // The last request is the successful retry. The relative's id is there as a part of its own,
  // after the kind and the file.
  const parts = [...(sent.at(-1)?.body as FormData)].map(([name]) => name)
  expect(parts).toEqual(['type', 'record_file', 'customer_relation_id'])
})
