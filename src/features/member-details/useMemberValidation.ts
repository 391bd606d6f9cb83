import { useStore } from 'react-redux'
import { useAppDispatch, type RootState } from '@/core/store/state'
import { getSelectedDoctor } from '@/features/cart/cartSelectors'
import { updateError } from '@/features/cart/newCartSlice'
import { updatePatientAndUpdateLead } from '@/features/cart/patients/patientOperations'
import { selectAllPatients, selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { resetPatientErrors } from '@/features/cart/patients/patientsSlice'
import { isRowInView, scrollToRow, type MemberListRef } from '@/features/member-details/memberList'
import {
  errorsOf,
  isDoctorAnswered,
  isIncomplete,
  MEMBER_ERRORS,
} from '@/features/member-details/memberRules'
import { useMemberDetailsConfig } from '@/features/member-details/useMemberDetailsConfig'

/** Checks the order as it is in the store at the call, and shows the first thing that is missing. */
export function useMemberValidation(listRef: MemberListRef) {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const { hasDoctor } = useMemberDetailsConfig()

  /** The full check covers the whole order. Otherwise only the patients are checked. */
  return function isMemberValid(fullCheck = false): boolean {
    dispatch(resetPatientErrors())
    const state = store.getState()
    const patients = selectPatientsAddedToCart(state)
    if (fullCheck && patients.length === 0) {
      dispatch(updateError({ error: MEMBER_ERRORS.noMemberError }))
      listRef.current?.scrollToTop({ animated: true })
      return false
    }
    const incomplete = patients.find(isIncomplete)
    if (incomplete) {
      dispatch(updatePatientAndUpdateLead(incomplete.id, { isOpen: true, errors: errorsOf(incomplete) }))
      // A card on screen scrolls to its error by itself. Any other card may not even be drawn.
      const index = selectAllPatients(state).indexOf(incomplete)
      if (!isRowInView(listRef, index)) scrollToRow(listRef, index)
      return false
    }
    if (fullCheck && hasDoctor && !isDoctorAnswered(getSelectedDoctor(state))) {
      dispatch(updateError({ type: 'doctor', error: MEMBER_ERRORS.doctor }))
      return false
    }
    return true
  }
}
