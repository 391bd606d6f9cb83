import { getUser } from '@/core/api/authApi'
import type { CustomerRelation } from '@/core/api/customerRecords'
import type { CustomerFields, MemberChange, MemberFields, MergeRequest } from '@/core/api/patientApi'
import * as patientApi from '@/core/api/patientApi'
import { newestAnswer } from '@/core/http/newestAnswer'
import { currentSession } from '@/core/store/session'
import type { AppDispatch } from '@/core/store/state'
import { createAppAsyncThunk } from '@/core/store/state'

export const getUserDetails = createAppAsyncThunk('user/get', () => getUser())

export const getPatientDetails = createAppAsyncThunk(
  'user/getPatientDetails',
  newestAnswer(() => patientApi.getPatient()),
)

export const updatePatientDetails = createAppAsyncThunk(
  'user/updatePatientDetails',
  (fields: CustomerFields) => patientApi.updatePatientApi(fields),
)

export const createPatientAction = createAppAsyncThunk('user/createPatientAction', (fields: CustomerFields) =>
  patientApi.createPatient(fields),
)

export const updateUserActiveOrders = createAppAsyncThunk('user/updateUserActiveOrders', () =>
  patientApi.getPatientActiveOrder(),
)

export const getPatientMemberList = createAppAsyncThunk(
  'user/getPatientMemberList',
  newestAnswer(() => patientApi.getMembersList()),
)

type Merge = {
  data: MergeRequest
  /** The members that go, for those who hold copies of them. */
  membersTobeMerged: Pick<CustomerRelation, 'id'>[]
}

export const mergeMembers = createAppAsyncThunk('user/mergeMembers', ({ data }: Merge) =>
  patientApi.mergeMembers(data),
)

export const getUserAddresses = createAppAsyncThunk('user/getUserAddresses', () => patientApi.getAddresses())

export const createCustomerRelationAction = createAppAsyncThunk(
  'user/createCustomerRelationAction',
  (fields: MemberFields, { dispatch }) =>
    thenReloadCustomer(dispatch, () => patientApi.createCustomerRelation(fields)),
)

export const updateCustomerRelationAction = createAppAsyncThunk(
  'user/updateCustomerRelationAction',
  (change: MemberChange, { dispatch }) =>
    thenReloadCustomer(dispatch, () => patientApi.changeCustomerRelation(change)),
)

/** The customer's record lists the family, so it is fetched again before a change of a member counts as done. */
async function thenReloadCustomer<Answer>(dispatch: AppDispatch, change: () => Promise<Answer>) {
  const session = currentSession()
  const answer = await change()
  if (session === currentSession()) await dispatch(getPatientDetails())
  return answer
}
