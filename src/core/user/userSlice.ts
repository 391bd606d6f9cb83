import type { PayloadAction } from '@reduxjs/toolkit'
import { createSelector, createSlice, isAsyncThunkAction } from '@reduxjs/toolkit'
import type {
  ActiveOrder,
  CustomerProfile,
  MembersList,
  MergeGroup,
  OrderCounts,
  RecordId,
  SavedAddress,
} from '@/core/api/customerRecords'
import type { MergeRequest } from '@/core/api/familyApi'
import { readApiError } from '@/core/http/apiError'
import { persistSlice } from '@/core/store/persistSlice'
import type { RequestStatus } from '@/core/store/requestStatus'
import { FULFILLED, IDLE, REJECTED } from '@/core/store/requestStatus'
import { emptiedByLogout } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import {
  createCustomerRelationAction,
  createPatientAction,
  getPatientDetails,
  getPatientMemberList,
  getUserAddresses,
  getUserDetails,
  mergeMembers,
  updateCustomerRelationAction,
  updatePatientDetails,
  updateUserActiveOrders,
} from '@/core/user/userOperations'

const MOST_ACTIVE_ORDERS = 10

/** An entry of the phone's address book whose first number is a mobile number. */
export type ImportedContact = {
  recordId: string
  name: string
  /** The address of its small picture; empty without one. */
  avatar: string
  first_name: string
  last_name: string
  /** As the address book writes it. */
  mobile_number: string
  /** Its ten digits. */
  formattedPhoneNumber: string
}

/** The signed-in customer: the account, the customer's record, and the data that belong to them. */
export type UserState = CustomerProfile & {
  loading: RequestStatus
  mobile_number: string
  uuid: string
  email: string | null
  /** The account's number, beside the record's own. */
  mobileNumber?: string
  addresses?: SavedAddress[] | null
  activeOrders: ActiveOrder[]
  activeOrdersFromServer: boolean
  order_count_data?: OrderCounts
  membersList: MembersList
  /** The members that a merge removes. The company lists them until the merge has ended. */
  membersUnderMerge?: RecordId[]
  mergeMemberStatus: typeof FULFILLED | typeof REJECTED | null
  /** A merge that got no answer. It may still be going on. */
  mergeInDoubt?: MergeRequest
  importedContacts?: ImportedContact[]
}

declare module '@/core/store/state' {
  interface RootState {
    user: UserState
  }
}

const initialState: UserState = {
  loading: IDLE,
  mobile_number: '',
  uuid: '',
  email: '',
  addresses: null,
  activeOrders: [],
  activeOrdersFromServer: false,
  order_count_data: {},
  membersList: [] as MembersList,
  membersUnderMerge: [],
  mergeMemberStatus: null,
}

const isFollowed = isAsyncThunkAction(
  getUserDetails,
  getPatientDetails,
  updatePatientDetails,
  createPatientAction,
  updateUserActiveOrders,
  getUserAddresses,
  createCustomerRelationAction,
  updateCustomerRelationAction,
)

/**
 * The customer's record lists the family, too, and bookings begin with that list. This corrects it at once, without
 * waiting for a new record.
 */
function forgetRelations(state: UserState, ids: RecordId[]) {
  state.customer_relations = state.customer_relations?.filter(({ id }) => !ids.includes(id))
}

/** The company still lists these members until their merge has ended. */
const mergedAwayIn = ({ member_groups_under_merge: merges }: MembersList) =>
  merges?.flatMap(merge => merge.merge_members)

/** The others in the list. */
export function remainingIn(list: MembersList) {
  const leaving = mergedAwayIn(list) ?? []
  return (list.members ?? []).filter(({ id }) => !leaving.includes(id))
}

const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    updateUser: (state, { payload }: PayloadAction<Partial<UserState>>) => ({ ...state, ...payload }),
    resetMergeMemberStatus(state) {
      state.mergeMemberStatus = null
    },
    membersDeleted(state, { payload }: PayloadAction<RecordId[]>) {
      forgetRelations(state, payload)
      const { members: family, member_groups: groups } = state.membersList
      const isGone = (id: RecordId) => payload.includes(id)
      state.membersList = {
        ...state.membersList,
        members: family?.filter(({ id }) => !isGone(id)),
        member_groups: groups?.filter(({ members }) => !members.some(isGone)),
      }
    },
    /** The customer says that these are different people. */
    mergeDismissed(state, { payload }: PayloadAction<RecordId[]>) {
      const { member_groups: groups } = state.membersList
      const isKept = ({ members }: MergeGroup) => !members.every(id => payload.includes(id))
      state.membersList = { ...state.membersList, member_groups: groups?.filter(isKept) }
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getUserDetails.fulfilled, (state, { payload: { result } }) => {
        if (!result) return
        const { mobile_number: mobileNumber, email = state.email, uuid = state.uuid } = result
        Object.assign(state, { mobileNumber, email, uuid })
      })
      .addCase(getPatientDetails.fulfilled, (state, { payload: { result } }) => {
        Object.assign(state, result, {
          addresses: result.customer_addresses,
          order_count_data: result.order_count_data,
        })
        // If the company lists a member again without a merge, the merge has failed. So the member comes back.
        const { members = [] } = state.membersList
        const isLeaving = (id: RecordId) => mergedAwayIn(state.membersList)?.includes(id)
        state.membersUnderMerge = state.membersUnderMerge?.filter(
          id => isLeaving(id) || !members.some(member => member.id === id),
        )
      })
      .addCase(createPatientAction.fulfilled, (state, { payload: { result } }) => {
        Object.assign(state, result, { addresses: result?.customer_addresses })
      })
      .addCase(updatePatientDetails.fulfilled, (state, { payload: { result } }) => {
        Object.assign(state, result, { addresses: state.addresses })
      })
      .addCase(updateUserActiveOrders.fulfilled, (state, { payload }) => {
        state.activeOrders = payload.data?.slice(0, MOST_ACTIVE_ORDERS) ?? []
        state.activeOrdersFromServer = true
      })
      .addCase(getUserAddresses.fulfilled, (state, { payload }) => {
        state.addresses = payload.data
      })
      .addCase(getPatientMemberList.fulfilled, (state, { payload }) => {
        state.membersList = payload
        // Members of earlier merges stay in the list: this answer may be older than those merges.
        const { membersUnderMerge: before = [] } = state
        state.membersUnderMerge = [...new Set([...before, ...(mergedAwayIn(payload) ?? [])])]
      })
      .addCase(mergeMembers.fulfilled, (state, { payload, meta }) => {
        // The answer no longer names members of earlier merges that have ended, but the customer's record may.
        forgetRelations(state, [...(state.membersUnderMerge ?? []), ...meta.arg.data.merge_members])
        state.membersList = payload
        state.membersUnderMerge = mergedAwayIn(payload)
        state.mergeMemberStatus = FULFILLED
        state.mergeInDoubt = undefined
      })
      .addCase(mergeMembers.rejected, (state, { meta }) => {
        state.mergeMemberStatus = REJECTED
        if (meta.rejectedWithValue) state.mergeInDoubt = meta.arg.data
      })
      .addMatcher(isFollowed, (state, action) => {
        // If the customer's record got no answer, the app asks for it again. So it still counts as loading.
        const isAskedAgain =
          getPatientDetails.rejected.match(action) && readApiError(action.error).code === 'ERR_NETWORK'
        if (!isAskedAgain) state.loading = action.meta.requestStatus
      }),
})

export const { updateUser, resetMergeMemberStatus, membersDeleted, mergeDismissed } = userSlice.actions

export const userReducer = persistSlice(emptiedByLogout(userSlice.reducer), {
  key: 'user',
  fields: ['uuid', 'mobile_number', 'order_count_data'],
  forgetsOlderVersions: true,
})

export const selectMobileNumber = (state: RootState) => state.user.mobile_number
export const selectImportedContacts = (state: RootState) => state.user.importedContacts
export const userDetails = (state: RootState) => state.user

/** The members whom the customer can choose. The customer's record still lists members that a merge removes. */
export const selectFamily = createSelector(
  [(state: RootState) => state.user.customer_relations, (state: RootState) => state.user.membersUnderMerge],
  (family, leaving = []) => family?.filter(({ id }) => !leaving.includes(id)),
)
