import { CUSTOMER } from '@/features/profile/family/familyMembers'
import { mergeRequestOf } from '@/features/profile/family/merge/mergeRequest'

const suggestion = { match_algo_version: 'v3' }

test.each([
  [
    'by hand, without the customer',
    { selected: ['x', 'y'], primary: 'y' },
    { master_member: 'y', merge_members: ['x'], is_manual: true },
  ],
  [
    'by hand, into the customer',
    { selected: ['x', CUSTOMER, 'y'], primary: CUSTOMER, customer: 'me' },
    { master_customer: 'me', merge_members: ['x', 'y'], is_manual: true },
  ],
  [
    'a suggestion with the customer',
    { selected: [CUSTOMER, 1, 2], primary: CUSTOMER, customer: 7, suggestion },
    { master_customer: 7, merge_members: [1, 2], match_algo_version: 'v3', is_manual: false },
  ],
  [
    'a suggestion whose customer was unticked',
    { selected: [1, 2], primary: 2, customer: 7, suggestion },
    { master_member: 2, merge_members: [1], match_algo_version: 'v3', is_manual: false },
  ],
])('the merge that is asked for: %s', (_case, choice, request) =>
  // Strictly: a field that doesn't apply is absent.
  expect(mergeRequestOf(choice)).toStrictEqual(request),
)
