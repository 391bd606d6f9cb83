/*
 * Follows an account's deletion from the request to the delayed logout, and checks that a repeated
 * confirmation shares the first outcome unless that was a failure. `start` signs in, deletes and
 * hands back what the tests look at; time is moved by hand.
 */
import { userLogin } from '@/core/auth/authSlice'
import { updateUser } from '@/core/user/userSlice'
import { deleteAccount } from '@/features/profile/personal-details/endAccount'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

async function start(id: number | undefined, answer: Answer) {
  const store = freshStore()
  await store.dispatch(userLogin({ access: 'a', refresh: 'r' }))
  store.dispatch(updateUser({ id }))
  const sent = pretendServer(() => answer)
  const isDeleted = await store.dispatch(deleteAccount())
  return { isDeleted, sent, isLoggedIn: () => store.getState().auth.isLoggedIn }
}

// `setImmediate` stays real because `settle` below waits on it; with a fake one it would never
// resolve.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] }))
afterEach(() => jest.useRealTimers())

test('the logout follows two seconds after the deletion', async () => {
  const { isDeleted, sent, isLoggedIn } = await start(7, [204])
  expect(isDeleted).toBe(true)
  expect(sent).toMatchObject([{ method: 'DELETE', headers: { authorization: 'Bearer a' } }])
  // One millisecond before the two seconds are over, the customer is still signed in.
  jest.advanceTimersByTime(1_999)
  expect(isLoggedIn()).toBe(true)
  jest.advanceTimersByTime(1)
  expect(isLoggedIn()).toBe(false)
})

// The last column counts requests: without an id the deletion fails before anything is sent.
test.each<[string, number | undefined, Answer, number]>([
  ['refused', 7, [401], 1],
  ['broken', 7, [500], 1],
  ['unanswered', 7, undefined, 1],
  ['without an id', undefined, [204], 0],
])('a deletion that is %s leaves the customer signed in', async (_name, id, answer, requests) => {
  const { isDeleted, sent, isLoggedIn } = await start(id, answer)
  expect(isDeleted).toBe(false)
  expect(sent).toHaveLength(requests)
  // Well past the two seconds, to show that no logout was scheduled.
  jest.advanceTimersByTime(5_000)
  expect(isLoggedIn()).toBe(true)
})

test('only a failed deletion is sent again, also when the customer has left the screen and come back', async () => {
  const answers: ((answer: Answer) => void)[] = []
  const store = freshStore()
  store.dispatch(updateUser({ id: 7 }))
  pretendServer(() => new Promise(resolve => answers.push(resolve)))
  const confirm = () => store.dispatch(deleteAccount())
  const settle = () => new Promise(resolve => setImmediate(resolve))

  // Both confirmations wait for one request, so a single answer settles them both.
  const refused = [confirm(), confirm()]
  await settle()
  answers[0]!([500])
  expect(await Promise.all(refused)).toEqual([false, false])

  const accepted = confirm()
  await settle()
  answers[1]!([204])
  // The failure has cleared the remembered deletion, so this try sends a second request. The
  // confirmation after its success gets the same outcome without a third.
  expect([await accepted, await confirm()]).toEqual([true, true])
  expect(answers).toHaveLength(2)
})
