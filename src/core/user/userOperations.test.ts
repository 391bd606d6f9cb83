/*
 * Lets an answer from before a change arrive after it, and checks that the store ends with the
 * newer data. Each row gives a thunk, a change, the old and the new answer, and the part of the
 * user state expected at the end. The pretended server holds back its first answer until the
 * change is done.
 */
import { updateAddresses } from '@/core/api/addressesApi'
import { deleteMembers, dismissMerge } from '@/core/api/familyApi'
import * as operations from '@/core/user/userOperations'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

const HOME = { id: 1, label: 'home' }
const [MEERA, ARJUN, TARA] = [{ id: 2 }, { id: 3 }, { id: 4 }]
const MERGE = { data: { master_member: 2, merge_members: [3], is_manual: true }, membersTobeMerged: [] }

const deleteHome = () => updateAddresses({ ...HOME, is_deleted: true })
const deleteTara = () => deleteMembers([4])
const suggested = (...member_groups: object[]) => ({ members: [MEERA, ARJUN], member_groups })

test.each([
  [
    'a deleted address',
    () => operations.getUserAddresses(),
    deleteHome,
    [{ data: [HOME] }, { data: [] }],
    { addresses: [] },
  ],
  [
    'a deleted address, with the customer’s record',
    () => operations.getPatientDetails(),
    deleteHome,
    [{ result: { customer_addresses: [HOME] } }, { result: { customer_addresses: [] } }],
    { addresses: [] },
  ],
  [
    'a dismissed suggestion',
    () => operations.getPatientMemberList(),
    () => dismissMerge([2, 3]),
    [suggested({ members: [2, 3] }), suggested()],
    { membersList: suggested() },
  ],
  [
    'a deleted member, with the outcome of a merge',
    () => operations.mergeMembers(MERGE),
    deleteTara,
    [{ members: [MEERA, TARA] }, { members: [MEERA] }],
    { membersList: { members: [MEERA] }, mergeMemberStatus: 'fulfilled' },
  ],
  [
    'a deleted member, with the outcome of an edit',
    () => operations.updatePatientDetails({ first_name: 'Asha' }),
    deleteTara,
    [{ result: { customer_relations: [MEERA, TARA] } }, { result: { customer_relations: [MEERA] } }],
    { customer_relations: [MEERA] },
  ],
])('an answer from before a change doesn’t bring back %s', async (_what, ask, change, bodies, after) => {
  const store = freshStore()
  const [before, now] = bodies
  let answerLate = () => {}
  const late = new Promise<Answer>(resolve => (answerLate = () => resolve([200, before])))
  // The first request gets the held-back answer, the change gets an empty success, and later
  // requests get the new data. So the expected state can only come from a request sent after the
  // change.
  const answers = [late, [200, {}]] as const
  const sent = pretendServer(() => answers[sent.length - 1] ?? [200, now])

  const asked = store.dispatch(ask() as ReturnType<typeof operations.getPatientDetails>)
  // Gives the first request time to reach the server. Otherwise the change could take the
  // held-back answer, and waiting for it would never end.
  await new Promise(setImmediate)
  await change()
  answerLate()
  await asked
  expect(store.getState().user).toMatchObject(after)
})
