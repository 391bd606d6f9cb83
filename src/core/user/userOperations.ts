/*
 * Defines the thunks that load and change the signed-in customer's account, record, family,
 * addresses and orders. Adding or changing a relative ends with a reload of the record, while an
 * edit of the record and a merge bring the new data themselves. If the outcome of a merge stays
 * unknown, the thunk rejects with a value, the user slice keeps the request as `mergeInDoubt`, and
 * the next merge first compares the family with it.
 */
import * as addressesApi from '@/core/api/addressesApi'
import { getUser } from '@/core/api/authApi'
import * as customerApi from '@/core/api/customerApi'
import type { CustomerFields } from '@/core/api/customerApi'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import * as familyApi from '@/core/api/familyApi'
import type { MemberChange, MemberFields, MergeRequest } from '@/core/api/familyApi'
import * as ordersApi from '@/core/api/ordersApi'
import { isRefusal, senselessText } from '@/core/http/apiError'
import { answerOfChange, newestAnswer } from '@/core/http/newestAnswer'
import { currentSession, untilLogout } from '@/core/store/session'
import type { AppDispatch } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'

export const getUserDetails = createAppAsyncThunk('user/get', () => getUser())

/**
 * The load and the edit of the record share this function, as the member list and the merge share
 * the next one. With separate ones, an old answer to one could undo the other.
 */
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
  /** The members that the merge removes. Slices that hold copies of them need this. */
  membersTobeMerged: Pick<CustomerRelation, 'id'>[]
}

export const mergeMembers = createAppAsyncThunk(
  'user/mergeMembers',
  async ({ data }: Merge, { getState, dispatch, rejectWithValue }) => {
    const { merge_members: going, master_member, master_customer } = data
    // An earlier merge without an answer. If 3 was to go into 2 and has left, asking for the same
    // again returns the present family without a second request. Merging 2 into 3 throws instead,
    // because 3 is gone.
    const { mergeInDoubt: lost } = getState().user
    if (lost) {
      const { family, hasLeft } = await untilLogout(lookAtFamily())
      const isSameWay = lost.master_member === master_member && lost.master_customer === master_customer
      if (isSameWay && going.every(hasLeft)) return family
      // The lost merge may have removed some of them. A second merge in another direction could then remove members
      // that were to stay.
      if (going.some(hasLeft) || (master_member !== undefined && hasLeft(master_member))) {
        void dispatch(getPatientMemberList())
        throw new Error('An earlier merge has taken some of them away.')
      }
    }
    try {
      return await answerOfChange(() => familyApi.mergeMembers(data), askForFamily)
    } catch (error) {
      // A refusal is an answer, so it leaves no new doubt. Only `rejectWithValue` below makes the
      // slice store this merge as doubtful.
      if (isRefusal(error)) throw error
      // If this look fails too, the outcome stays unknown. It also does if 3 and 4 were to go and
      // only 3 has left.
      const now = await lookAtFamily().catch(() => undefined)
      return now && going.every(now.hasLeft) ? now.family : rejectWithValue('Nobody knows whether it began.')
    }
  },
)

/** The present family, and a function that tells who has left it or is being merged away. */
async function lookAtFamily() {
  // Without `members` nobody can tell who has left, so that answer throws. A member whom a merge
  // is still removing counts as gone, even while listed.
  const family = await askForFamily()
  const { members, member_groups_under_merge: merges = [] } = family
  if (!members) throw senselessText()
  const hasLeft = (id: RecordId) =>
    !members.some(member => member.id === id) || merges.some(merge => merge.merge_members.includes(id))
  return { family, hasLeft }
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

/** The customer's record lists the family. So it is fetched again before the change of a member counts as done. */
async function thenReloadCustomer<Answer>(dispatch: AppDispatch, change: () => Promise<Answer>) {
  const session = currentSession()
  const answer = await change()
  // After a logout during the change, the record isn't fetched for the wrong session. The dispatch
  // isn't unwrapped, so a failed reload doesn't make the finished change fail.
  if (session === currentSession()) await dispatch(getPatientDetails())
  return answer
}
