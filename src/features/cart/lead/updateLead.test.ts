/*
 * Checks when the cart learns its lead's id and token, and when it must keep or forget them. The
 * tests dispatch to a store, let a pretended server answer, and wait with afterLeads, because a
 * lead is sent only after the next frame. What counts is the lead left in the state and, in some
 * tests, the requests that went out.
 */
import { logoutUser, userLogin } from '@/core/auth/authSlice'
import { updateCreateAppLead } from '@/features/cart/lead/updateLead'
import { resetState } from '@/features/cart/newCartSlice'
import { afterLeads, aPatient, bookingStore, leadsIn } from '@/testing/bookingStore'
import { restartedStore } from '@/testing/freshStore'
import type { Answer } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

const lead = (id: number): Answer => [200, { lead: { id, leadsToken: `token-${id}` } }]
const NO_LEAD = { id: '', token: '' }

/**
 * Lead 17 and its token are known when this returns. The request that fetched them is sent[0], so
 * a test's own first request is sent[1].
 */
async function withKnownLead() {
  const store = bookingStore(aPatient('1', { testIds: ['5'] }))
  await store.dispatch(userLogin({ access: 'a', refresh: 'r' }))
  const sent = pretendServer(() => lead(17))
  store.dispatch(updateCreateAppLead())
  await afterLeads()
  return { ...store, sent }
}

test('the first answer names the lead from then on, also after a restart', async () => {
  const { sent } = await withKnownLead()
  // The new store can know the lead only from storage, since the old store's memory isn't shared
  // with it.
  restartedStore().dispatch(updateCreateAppLead())
  await afterLeads()
  // The first request has no lead yet and leaves out id, token and status. The second names 17,
  // which reads as text because it travelled in a form.
  expect(leadsIn(sent).map(({ id, token, status }) => [id, token, status])).toEqual([
    [undefined, undefined, undefined],
    ['17', 'token-17', '1'],
  ])
  expect(sent[1]?.method).toBe('POST')
  expect(sent[1]?.headers).not.toHaveProperty('authorization')
})

// The refusal carries a complete lead, so its status of 500 alone must be enough to reject it. The
// last two answers have status 200 and fail on their bodies instead.
test.each<[string, Answer]>([
  ['a refusal', [500, { lead: { id: 18, leadsToken: 't' } }]],
  ['no answer', undefined],
  ['an answer without a lead', [200, {}]],
  ['a lead without its token', [200, { lead: { id: 18 } }]],
])('%s leaves the known lead', async (_name, answer) => {
  const { dispatch, getState } = await withKnownLead()
  pretendServer(() => answer)
  dispatch(updateCreateAppLead())
  await afterLeads()
  expect(getState().appLeads.leadInfo).toEqual({ id: 17, token: 'token-17' })
})

test('an ordered cart goes out whole though it is emptied at once, and the next cart starts a new lead', async () => {
  const { dispatch, getState, sent } = await withKnownLead()
  dispatch(updateCreateAppLead({ markAsOrdered: true }))
  // This runs before the frame in which the order is sent. Test 5 still goes out because the thunk
  // took its state when it was dispatched.
  dispatch(resetState())
  await afterLeads()
  expect(sent[1]?.method).toBe('PATCH')
  expect(leadsIn(sent)[1]).toMatchObject({ id: '17', status: '3', test_list: '[{"test_id":"5"}]' })
  expect(getState().appLeads.leadInfo).toEqual(NO_LEAD)

  // The next request carries the cart number that the reset raised, so its answer is accepted.
  pretendServer(() => lead(18))
  dispatch(updateCreateAppLead())
  await afterLeads()
  expect(getState().appLeads.leadInfo.id).toBe(18)
})

// Nothing resets the cart here, so its number still matches. Only the ordered status keeps lead 17
// out of the state.
test('the answer to an ordered cart names no lead', async () => {
  const { dispatch, getState } = bookingStore()
  pretendServer(() => lead(17))
  dispatch(updateCreateAppLead({ markAsOrdered: true }))
  await afterLeads()
  expect(getState().appLeads.leadInfo).toEqual(NO_LEAD)
})

describe.each([
  ['a reset', resetState()],
  ['a logout', logoutUser()],
])('the lead does not come back after %s', (_name, action) => {
  test('before it left', async () => {
    const { dispatch, getState } = await withKnownLead()
    dispatch(updateCreateAppLead())
    dispatch(action)
    await afterLeads()
    expect(getState().appLeads.leadInfo).toEqual(NO_LEAD)
  })

  test('while it was on its way', async () => {
    const { dispatch, getState } = await withKnownLead()
    // The action runs inside the server's answer, when the request has left but its result hasn't
    // reached the reducer. After a reset, the old cart number in the request no longer matches.
    pretendServer(() => {
      dispatch(action)
      return lead(17)
    })
    dispatch(updateCreateAppLead())
    await afterLeads()
    expect(getState().appLeads.leadInfo).toEqual(NO_LEAD)
  })
})
