import { isAnyOf } from '@reduxjs/toolkit'
import { cityPicked } from '@/core/location/locationSlice'
import type { StartListening } from '@/core/store/state'
import {
  createCustomerRelationAction,
  getPatientDetails,
  getPatientMemberList,
  mergeMembers,
  updateCustomerRelationAction,
  updatePatientDetails,
} from '@/core/user/userOperations'
import { membersDeleted } from '@/core/user/userSlice'
import {
  syncPatientsWithMembers,
  syncPatientsWithNews,
} from '@/features/cart/patients/syncPatientsWithMembers'
import { selectAddress } from '@/features/cart/selectAddress'

/** Updates the cart when the customer's family or the city changes. */
export function followNeighbours(startListening: StartListening) {
  startListening({
    actionCreator: createCustomerRelationAction.fulfilled,
    effect: ({ payload: member }, { dispatch }) => dispatch(syncPatientsWithMembers(member)),
  })
  startListening({
    actionCreator: updateCustomerRelationAction.fulfilled,
    effect({ payload: member, meta }, { dispatch }) {
      const { is_deleted = member.is_deleted } = meta.arg.data
      dispatch(syncPatientsWithMembers({ ...member, is_deleted }))
    },
  })
  startListening({
    // The health profile and the account change members, too. Without this, the cart would send their old names back to the server.
    matcher: isAnyOf(getPatientDetails.fulfilled, updatePatientDetails.fulfilled),
    effect(_, { dispatch, getOriginalState }) {
      const { customer_relations: familyBefore } = getOriginalState().user
      if (familyBefore) dispatch(syncPatientsWithNews(familyBefore))
    },
  })
  startListening({
    actionCreator: mergeMembers.fulfilled,
    effect({ meta }, { dispatch }) {
      for (const member of meta.arg.membersTobeMerged)
        dispatch(syncPatientsWithMembers({ ...member, is_deleted: true }))
    },
  })
  startListening({
    // For merges that were started earlier or on another phone.
    actionCreator: getPatientMemberList.fulfilled,
    effect(_, { dispatch, getState, getOriginalState }) {
      const { membersUnderMerge: before = [] } = getOriginalState().user
      for (const id of getState().user.membersUnderMerge ?? [])
        if (!before.includes(id)) dispatch(syncPatientsWithMembers({ id, is_deleted: true }))
    },
  })
  startListening({
    actionCreator: membersDeleted,
    effect({ payload: ids }, { dispatch }) {
      for (const id of ids) dispatch(syncPatientsWithMembers({ id, is_deleted: true }))
    },
  })
  startListening({
    actionCreator: cityPicked,
    effect: (_, { dispatch }) => dispatch(selectAddress({})),
  })
}
