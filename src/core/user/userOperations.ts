import * as addressesApi from '@/core/api/addressesApi'
import { getUser } from '@/core/api/authApi'
import * as customerApi from '@/core/api/customerApi'
import type { CustomerFields } from '@/core/api/customerApi'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import * as familyApi from '@/core/api/familyApi'
import type { MemberChange, MemberFields, MergeRequest } from '@/core/api/familyApi'
import * as ordersApi from '@/core/api/ordersApi'
import { isRefusal } from '@/core/http/apiError'
import { answerOfChange, newestAnswer } from '@/core/http/newestAnswer'
import { currentSession } from '@/core/store/session'
import type { AppDispatch } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'

export const getUserDetails = createAppAsyncThunk('user/get', () => getUser())

const askForCustomer = newestAnswer(() => customerApi.getPatient())
const askForFamily = newestAnswer(() => familyApi.getMembersList())

export const getPatientDetails = createAppAsyncThunk('user/getPatientDetails', askForCustomer)

export const updatePatientDetails = createAppAsyncThunk(
  'user/updatePatientDetails',
  (fields: CustomerFields) => answerOfChange(() => customerApi.updatePatientApi(fields), askForCustomer),
)

export const createPatientAction = createAppAsyncThunk('user/createPatientAction', (fields: CustomerFields) =>
  customerApi.createPatient(fields),
)

export const updateUserActiveOrders = createAppAsyncThunk(
  'user/updateUserActiveOrders',
  newestAnswer(() => ordersApi.getPatientActiveOrder()),
)

export const getPatientMemberList = createAppAsyncThunk('user/getPatientMemberList', askForFamily)

type Merge = {
  data: MergeRequest
  /** The members that go, for those who hold copies of them. */
  membersTobeMerged: Pick<CustomerRelation, 'id'>[]
}

export const mergeMembers = createAppAsyncThunk(
  'user/mergeMembers',
  async ({ data }: Merge, { getState }) => {
    // A second merge of the same people could go the other way, and take away those who were to remain.
    const begun = getState().user.isMergeInDoubt && (await familyOnceMerged(data))
    if (begun) return begun
    try {
      return await answerOfChange(() => familyApi.mergeMembers(data), askForFamily)
    } catch (error) {
      const merged = !isRefusal(error) && (await familyOnceMerged(data).catch(() => undefined))
      if (merged) return merged
      throw error
    }
  },
)

/** The family, if those who were to go are going or gone. Fails when it is the other way round. */
async function familyOnceMerged({ merge_members, master_member }: MergeRequest) {
  const family = await askForFamily()
  const { members, member_groups_under_merge: merges = [] } = family
  const stays = (id: RecordId) =>
    members?.some(member => member.id === id) && !merges.some(merge => merge.merge_members.includes(id))
  if (members && !merge_members.some(stays)) return family
  if (master_member !== undefined && !stays(master_member)) throw new Error('Another merge takes them away.')
}

export const getUserAddresses = createAppAsyncThunk(
  'user/getUserAddresses',
  newestAnswer(() => addressesApi.getAddresses()),
)

export const createCustomerRelationAction = createAppAsyncThunk(
  'user/createCustomerRelationAction',
  (fields: MemberFields, { dispatch }) =>
    thenReloadCustomer(dispatch, () => familyApi.createCustomerRelation(fields)),
)

export const updateCustomerRelationAction = createAppAsyncThunk(
  'user/updateCustomerRelationAction',
  (change: MemberChange, { dispatch }) =>
    thenReloadCustomer(dispatch, () => familyApi.changeCustomerRelation(change)),
)

/** The customer's record lists the family, so it is fetched again before a change of a member counts as done. */
async function thenReloadCustomer<Answer>(dispatch: AppDispatch, change: () => Promise<Answer>) {
  const session = currentSession()
  const answer = await change()
  if (session === currentSession()) await dispatch(getPatientDetails())
  return answer
}
