/*
 * Exercises the whole store together with the phone's storage and a pretended server. The tests
 * sign a customer in, fill the cart, and then restart, log out or change family members. A restart
 * is played by calling startStore again, which builds a second store from what the first one left
 * on the phone. The rest follows how the cart's patients and address keep up with changes made
 * elsewhere.
 */
import { waitFor } from '@testing-library/react-native'
import { startStore } from '@/app/store'
import { testsCheckupsSearchApi } from '@/core/api/testsCheckupsSearchApi'
import { logoutUser, userLogin } from '@/core/auth/authSlice'
import { cityPicked, updateLocationState } from '@/core/location/locationSlice'
import { REORDER_NUDGED_KEY, StorageKeys } from '@/core/store/storageKeys'
import {
  createCustomerRelationAction,
  getPatientDetails,
  mergeMembers,
  updateCustomerRelationAction,
} from '@/core/user/userOperations'
import { membersDeleted, updateUser } from '@/core/user/userSlice'
import { TEMP_PRESCRIPTION_UPLOAD } from '@/features/assisted-purchase/prescriptionPhoto'
import { setCartTests } from '@/features/cart/cartItemsSlices'
import { productTestSerializer } from '@/features/cart/cartRecords'
import { addCartAddress, updateCart } from '@/features/cart/newCartSlice'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addMembersToCart } from '@/features/cart/patients/patientOperations'
import { addPatient, patientsSelectors } from '@/features/cart/patients/patientsSlice'
import { logOutSoon } from '@/features/profile/logOut'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'
import { fastStore } from '@/platform/storage/fastStore'
import { slowStore } from '@/platform/storage/slowStore'
import { freshStore } from '@/testing/freshStore'
import type { Answer, SentRequest } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

const mother = { id: 7, name: 'Leela', relationship: 'parent', gender: 'f', age: 61 } as const
/**
 * The id goes in as a number, but the cart lists it as the text '5'.
 */
const test5 = productTestSerializer({ id: 5, testName: 'Vitamin D', consumerPrice: 500 })

/**
 * Gives a store with one value in each part that the tests look at later: sign-in, account,
 * coordinates, a test in the cart and one patient.
 */
async function startSignedIn() {
  const store = freshStore()
  const { dispatch } = store
  await dispatch(userLogin({ access: 'a', refresh: 'r' }))
  dispatch(updateUser({ mobile_number: '9876543210', first_name: 'Asha', addresses: [{ id: 1 }] }))
  dispatch(updateLocationState({ coordinates: { latitude: 12.9, longitude: 77.5 } }))
  dispatch(updateCart({ testIds: ['5'], checkupIds: [] }))
  dispatch(setCartTests([test5]))
  dispatch(addPatient(newPatient(mother, 'unused')))
  return store
}

test('a restart brings back only the stored part of the state', async () => {
  await startSignedIn()
  // The first store isn't used any more, so all that is found here has come through the phone's
  // storage.
  const state = startStore().store.getState()
  expect(state.auth).toMatchObject({ isLoggedIn: true, accessToken: 'a', loading: 'idle' })
  // The phone number returns, but the addresses and the first name don't: only chosen fields of
  // the account are stored.
  expect(state.user).toMatchObject({ mobile_number: '9876543210', addresses: null })
  expect(state.user.first_name).toBeUndefined()
  // Request states start as idle, since no request outlives a restart.
  expect(state.newCart).toMatchObject({ testIds: ['5'], loadingStatus: 'idle' })
  expect(state.cartTests.entities).toMatchObject({ 5: { title: 'Vitamin D' } })
  expect(patientsSelectors.selectIds(state)).toEqual(['7'])
})

test('a logout deletes the customer’s data, in the store and on the phone', async () => {
  const store = await startSignedIn()
  const keys = [REORDER_NUDGED_KEY, TEMP_PRESCRIPTION_UPLOAD]
  // These keys lie in the storage outside the store's own state, so emptying the slices alone
  // wouldn't remove them.
  for (const key of keys) await slowStore.setText(key, '1')
  store.dispatch(logoutUser())
  for (const key of keys) expect(await slowStore.getText(key)).toBeUndefined()
  // Checks the running store and a restarted one. A logout that only cleared the memory would pass
  // the first round and fail the second.
  for (const state of [store.getState(), startStore().store.getState()]) {
    expect(state.auth).toMatchObject({ isLoggedIn: false, accessToken: '', refreshToken: '' })
    expect(state.user).toMatchObject({ mobile_number: '', addresses: null })
    expect([state.newCart.testIds, state.cartTests.ids, state.patients.ids]).toEqual([[], [], []])
    // The coordinates aren't treated as the customer's data and survive the logout.
    expect(state.location.coordinates).toEqual({ latitude: 12.9, longitude: 77.5 })
  }
})

test('a logout holds on a full phone, too', async () => {
  const store = await startSignedIn()
  // Writes silently do nothing from here on, so the logout can't rely on overwriting the stored
  // state with an empty one.
  const write = jest.spyOn(fastStore, 'setText').mockReturnValue()
  store.dispatch(logoutUser())
  // The restart below must work on the usual storage again, with only what the logout managed to
  // change.
  write.mockRestore()
  const { auth, user, newCart, cartTests, patients } = startStore().store.getState()
  expect([auth.isLoggedIn, auth.accessToken, user.mobile_number]).toEqual([false, '', ''])
  expect([newCart.testIds, cartTests.ids, patients.ids]).toEqual([[], [], []])
})

test('a logout empties the caches that hold the customer’s data', async () => {
  const store = await startSignedIn()
  pretendServer(() => [200, { products: ['Vitamin D'] }])
  // Adds a query just for this test, in the same cache as the real ones, so that a logout has an
  // answer to remove.
  const { endpoints } = testsCheckupsSearchApi.injectEndpoints({
    endpoints: build => ({ booked: build.query<unknown, void>({ query: () => '/previously-booked/' }) }),
  })
  // Reads the state anew with each call, so it can be used before and after the logout.
  const booked = () => endpoints.booked.select()(store.getState()).data
  await store.dispatch(endpoints.booked.initiate())
  // Proves that the cache was filled, without which the last check would mean nothing.
  expect(booked()).toEqual({ products: ['Vitamin D'] })
  store.dispatch(logoutUser())
  expect(booked()).toBeUndefined()
})

// Each row has a reason, the expected analytics calls in order, and a way to leave. A chosen
// logout is reported and then reset, while a forced one only resets.
test.each<[string, string[], (store: Awaited<ReturnType<typeof startSignedIn>>) => unknown]>([
  ['chose to', ['Logout', 'reset'], ({ dispatch }) => dispatch(logOutSoon())],
  ['has to, as the server renews no tokens', ['reset'], ({ dispatch }) => dispatch(getPatientDetails())],
])(
  'analytics and the phone forget the habits of a customer who logs out, once: she %s',
  async (_why, events, leave) => {
    // The events of logouts in earlier tests have to be sent first.
    await new Promise(resolve => setTimeout(resolve))
    // Both spies write to one list, so the order between the event and the reset is checked as
    // well.
    const told: string[] = []
    jest.spyOn(productAnalytics, 'track').mockImplementation(name => void told.push(name))
    jest.spyOn(productAnalytics, 'reset').mockImplementation(() => void told.push('reset'))
    const store = await startSignedIn()
    await slowStore.setText(StorageKeys.HAS_VISITED_HEALTH_PROFILE_INTRO, 'true')
    // Each request is refused with 401 and the renewal of the tokens with 403, which leaves the
    // app no way to stay signed in.
    pretendServer(({ address }) => [address.includes('/refresh/') ? 403 : 401, {}])
    await leave(store)
    expect(store.getState().auth.isLoggedIn).toBe(false)
    // The welcome screen logs out, too.
    store.dispatch(logoutUser())
    // The calls come some time after the logout, hence the wait. As the whole list is compared, a
    // second "reset" from the extra logout would fail the test.
    await waitFor(() => expect(told).toEqual(events))
    expect(await slowStore.getText(StorageKeys.HAS_VISITED_HEALTH_PROFILE_INTRO)).toBeUndefined()
  },
)

test('from an older version’s state only the sign-in is used, and broken text is ignored', () => {
  freshStore()
  // Version 0 stands for the older state. The sign-in is taken over from it, but the phone number
  // stored the same way isn't.
  fastStore.setText('auth', JSON.stringify({ version: 0, state: { isLoggedIn: true } }))
  fastStore.setText('user', JSON.stringify({ version: 0, state: { mobile_number: '9876543210' } }))
  // Text cut off in the middle can't be parsed. The cart must then start empty instead of stopping
  // the app.
  fastStore.setText('newCart', '{"version":1,"sta')
  const { auth, user, newCart } = startStore().store.getState()
  expect(auth.isLoggedIn).toBe(true)
  expect(user.mobile_number).toBe('')
  expect(newCart.testIds).toEqual([])
})

test('an answer that comes after the logout reaches its caller, not the next customer', async () => {
  const store = await startSignedIn()
  // The logout happens while the request is under way, so its answer meets a store that is already
  // signed out.
  pretendServer(() => {
    store.dispatch(logoutUser())
    return [200, { result: { first_name: 'Asha', has_onboarded: true } }]
  })
  // unwrap throws if the request failed, so this line also shows that the logout didn't turn the
  // answer into an error.
  const outcome = await store.dispatch(getPatientDetails()).unwrap()
  expect(outcome.result?.first_name).toBe('Asha')
  // The reducers must ignore the late answer, or the signed-out state would carry the former
  // customer's name.
  expect(store.getState().user.first_name).toBeUndefined()
  expect(store.getState().auth).toMatchObject({ has_onboarded: false, loading: 'idle' })
})

describe('the cart follows', () => {
  // Reads get an empty result, so the given answer goes only to requests that change something.
  const serveMembers = (change: Answer) =>
    pretendServer(({ method }: SentRequest) => (method === 'GET' ? [200, { result: {} }] : change))

  // Reduces each patient to the fields that a member's change can touch. Ages and member ids are
  // texts here, though the server sends numbers.
  const patients = (store: Awaited<ReturnType<typeof startSignedIn>>) =>
    patientsSelectors.selectAll(store.getState()).map(({ name, age, memberId }) => [name, age, memberId])

  test('a new member', async () => {
    const store = await startSignedIn()
    serveMembers([200, { id: 8, name: 'Ravi', gender: 'm', age: 9 }])
    // The name is sent with a leading space and a small letter. The cart shows "Ravi", so it takes
    // the member from the answer.
    await store.dispatch(createCustomerRelationAction({ name: ' ravi' }))
    expect(patients(store)).toEqual([
      ['Leela', '61', '7'],
      ['Ravi', '9', '8'],
    ])
  })

  // The answer wins over what was sent: with 26 sent and 62 answered, the cart shows 62. A 204 has
  // no body, so the sent name and age are used. A refused change leaves the patient alone, and a
  // deletion removes the patient with or without a body.
  test.each<[string, Answer, object, unknown[]]>([
    [
      'a changed member, as the server has it',
      [200, { ...mother, age: 62 }],
      { age: 26 },
      [['Leela', '62', '7']],
    ],
    ['no refused change', [400, {}], { age: 26 }, [['Leela', '61', '7']]],
    ['a deleted member', [200, mother], { is_deleted: true }, []],
    ['a deletion with an empty answer', [204], { is_deleted: true }, []],
    [
      'a change with an empty answer, as it was sent',
      [204],
      { name: 'Lila', age: 26 },
      [['Lila', '26', '7']],
    ],
  ])('%s', async (_name, answer, data, after) => {
    const store = await startSignedIn()
    serveMembers(answer)
    await store.dispatch(updateCustomerRelationAction({ id: 7, data }))
    expect(patients(store)).toEqual(after)
  })

  test('a merge, though a merged person with tests stays in the order', async () => {
    const store = await startSignedIn()
    const father = { id: 9, name: 'Mohan', relationship: 'parent', age: 66 }
    // Unlike the mother, the father has a test assigned, which makes the difference in the merge
    // below.
    store.dispatch(addPatient({ ...newPatient(father, 'unused'), testIds: ['5'] }))
    serveMembers([200, {}])
    const data = { master_member: 1, merge_members: [7, 9], is_manual: true }
    await store.dispatch(mergeMembers({ data, membersTobeMerged: [mother, father] }))
    // The mother has no tests and disappears. The father stays so that his test keeps its person,
    // but his member id is null, as that member is gone.
    expect(patients(store)).toEqual([['Mohan', '66', null]])
  })

  test.each<[string, (store: Awaited<ReturnType<typeof startSignedIn>>) => unknown]>([
    ['deleted', ({ dispatch }) => dispatch(membersDeleted([7]))],
    [
      'merged',
      ({ dispatch }) =>
        dispatch(
          mergeMembers({
            data: { master_member: 9, merge_members: [7], is_manual: true },
            membersTobeMerged: [mother],
          }),
        ),
    ],
  ])('a %s member, who isn’t offered to the next booking either', async (_how, leave) => {
    const store = await startSignedIn()
    // Both people are known as members, so the booking below could offer either of them.
    store.dispatch(updateUser({ customer_relations: [mother, { id: 9, name: 'Mohan', age: 66 }] }))
    serveMembers([200, {}])
    await leave(store)
    expect(patients(store)).toEqual([])
    // Fills the cart from the customer's members again. If member 7 had left only the cart and not
    // the list, she would come back here.
    store.dispatch(addMembersToCart())
    expect(patients(store)).toEqual([['Mohan', '66', '9']])
  })

  test('the city that was picked, by dropping its address', async () => {
    const store = await startSignedIn()
    pretendServer(() => [200, {}])
    store.dispatch(addCartAddress({ address: { id: 1, address: '12, MG Road' } }))
    // An address belongs to a city, so picking a city empties the selection. An empty object, not
    // undefined, stands for no address.
    store.dispatch(cityPicked())
    expect(store.getState().newCart.selectedAddress).toEqual({})
  })
})
