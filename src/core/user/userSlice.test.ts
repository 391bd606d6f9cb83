/*
 * Feeds single actions to the user reducer and compares the fields that matter. The rows cover how
 * the account and the record are merged into the state, when loading counts as over, and how
 * members leave the lists after a deletion or a merge. Thunk actions are built by hand with their
 * `fulfilled` and `rejected` creators, so no request is sent.
 */
import { noAnswerText, refusalText } from '@/core/http/apiError'
import * as operations from '@/core/user/userOperations'
import type { UserState } from '@/core/user/userSlice'
import { membersDeleted, mergeDismissed, userReducer } from '@/core/user/userSlice'

/**
 * The ids count up from 0, so `orders(10)` equals the first ten of `orders(12)`.
 */
const orders = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `BLR${index}`, uuid: 'u', status: 'queued' }))

const home = { id: 1, address: '12, MG Road' }
/**
 * The record has a `loading` field of its own, which is copied into the state with the rest. The
 * request's status must be written after it, or the state would keep this text.
 */
const record = { first_name: 'Asha', loading: 'of the record', customer_addresses: [home] }
/**
 * Removes member 2. The reducer reads only `data` of this argument, so the other list can stay
 * empty.
 */
const merge = { data: { merge_members: [2], is_manual: true }, membersTobeMerged: [] }
/**
 * Member 1 is in both groups, which shows the difference between the two actions. Deleting 2 drops
 * the first group, since one missing member is enough. Dismissing 1 and 3 drops only the second
 * group, because a group goes only if all its members are named.
 */
const FAMILY = {
  members: [{ id: 1 }, { id: 2 }, { id: 3 }],
  member_groups: [{ members: [1, 2] }, { members: [1, 3] }],
}

// Each row holds a title, the state before, the action and the fields expected after it. In the
// row with the failed merge, 2 is listed without a merge and so comes back, 3 is still in a merge
// group, and 4 isn't in the list at all, so both stay under merge. In the last row, 3 from the
// earlier merge and 2 from this one both leave the relations.
test.each<[string, Partial<UserState>, Parameters<typeof userReducer>[1], Partial<UserState>]>([
  [
    'the account’s number stands beside the record’s',
    { mobile_number: '98' },
    operations.getUserDetails.fulfilled(
      { result: { mobile_number: '97', email: 'a@b.in', uuid: 'u' } },
      'request',
    ),
    { mobile_number: '98', mobileNumber: '97', uuid: 'u' },
  ],
  [
    'the customer’s record is merged in, its own fields last',
    {},
    operations.getPatientDetails.fulfilled({ result: record }, 'request'),
    { first_name: 'Asha', addresses: [home], loading: 'fulfilled' },
  ],
  [
    'a record without addresses leaves none',
    { addresses: [home] },
    operations.getPatientDetails.fulfilled({ result: {} }, 'request'),
    { addresses: undefined },
  ],
  [
    'a changed record keeps the addresses',
    { addresses: [home] },
    operations.updatePatientDetails.fulfilled({ result: {} }, 'request', {}),
    { addresses: [home] },
  ],
  [
    'without an answer the record is still awaited',
    { loading: 'pending' },
    operations.getPatientDetails.rejected(new Error(noAnswerText('ERR_NETWORK')), 'request'),
    { loading: 'pending' },
  ],
  [
    'a refused record is not',
    { loading: 'pending' },
    operations.getPatientDetails.rejected(new Error(refusalText(500, '')), 'request'),
    { loading: 'rejected' },
  ],
  [
    'ten active orders are kept',
    {},
    operations.updateUserActiveOrders.fulfilled({ data: orders(12) }, 'request'),
    { activeOrders: orders(10), activeOrdersFromServer: true },
  ],
  [
    'no list of orders is an empty one',
    { activeOrders: orders(1) },
    operations.updateUserActiveOrders.fulfilled({}, 'request'),
    { activeOrders: [], activeOrdersFromServer: true },
  ],
  [
    'a deleted member is gone before the family is fetched again',
    { membersList: FAMILY },
    membersDeleted([2]),
    { membersList: { members: [{ id: 1 }, { id: 3 }], member_groups: [{ members: [1, 3] }] } },
  ],
  [
    'so is a dismissed suggestion',
    { membersList: FAMILY },
    mergeDismissed([1, 3]),
    { membersList: { members: FAMILY.members, member_groups: [{ members: [1, 2] }] } },
  ],
  [
    'members under merge are known by their ids',
    {},
    operations.mergeMembers.fulfilled(
      {
        member_groups_under_merge: [
          { master_member: 1, merge_members: [2, 3] },
          { master_member: 4, merge_members: [5] },
        ],
      },
      'request',
      merge,
    ),
    { membersUnderMerge: [2, 3, 5], mergeMemberStatus: 'fulfilled' },
  ],
  [
    'after a restart the list tells who is being merged away, and an older one brings nobody back',
    { membersUnderMerge: [2] },
    operations.getPatientMemberList.fulfilled(
      { ...FAMILY, member_groups_under_merge: [{ master_member: 1, merge_members: [3] }] },
      'request',
    ),
    { membersUnderMerge: [2, 3] },
  ],
  [
    'a new record brings back only the member whose merge has failed',
    {
      membersUnderMerge: [2, 3, 4],
      membersList: { ...FAMILY, member_groups_under_merge: [{ master_member: 1, merge_members: [3] }] },
    },
    operations.getPatientDetails.fulfilled({ result: record }, 'request'),
    { membersUnderMerge: [3, 4] },
  ],
  [
    'the next merge doesn’t bring back the member of an earlier one',
    { membersUnderMerge: [3], customer_relations: FAMILY.members },
    operations.mergeMembers.fulfilled({ members: [{ id: 1 }, { id: 2 }] }, 'request', merge),
    { customer_relations: [{ id: 1 }] },
  ],
])('%s', (_name, before, action, after) => {
  // An action that the slice doesn't handle yields the initial state, and each row then replaces
  // only the fields it needs.
  const initial = userReducer(undefined, { type: 'start' })
  expect(userReducer({ ...initial, ...before }, action)).toMatchObject(after)
})
