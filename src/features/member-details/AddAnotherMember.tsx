import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch, type AppThunk } from '@/core/store/state'
import { getSelectedDoctor } from '@/features/cart/cartSelectors'
import { updateCartSelectedDoctor } from '@/features/cart/newCartSlice'
import { addNewPatientToCart } from '@/features/cart/patients/patientOperations'
import { selectAllPatients, selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { WITHDRAWN_CHOICE } from '@/features/member-details/doctor/doctorRules'
import { scrollToRow, type MemberListRef } from '@/features/member-details/memberList'
import { storeTypedDetails } from '@/features/member-details/patient-card/typedDetails'
import { AddMemberSign } from '@/features/member-details/pictures/memberSigns'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

const ROW_ARRIVES_MS = 200

const addMember =
  (listRef: MemberListRef): AppThunk =>
  (dispatch, getState) => {
    const patients = selectAllPatients(getState())
    // The row above stays in sight, unless it is an open card: that would push the new one off the screen.
    const topRow = patients.at(-1)?.isOpen ? patients.length : Math.max(patients.length - 1, 0)
    // A doctor's own order is for one person. Once chosen for several, the doctor stays.
    const isSecond = selectPatientsAddedToCart(getState()).length <= 1
    if (isSecond && getSelectedDoctor(getState())?.autoTagDoctor)
      dispatch(updateCartSelectedDoctor({ doctor: WITHDRAWN_CHOICE }))
    dispatch(addNewPatientToCart())
    easeInEaseOut()
    setTimeout(() => scrollToRow(listRef, topRow), ROW_ARRIVES_MS)
  }

type AddAnotherMemberProps = { isMemberValid: () => boolean; listRef: MemberListRef }

/** Opens a card for a new patient if the cards above it are complete. */
export function AddAnotherMember({ isMemberValid, listRef }: AddAnotherMemberProps) {
  const dispatch = useAppDispatch()

  function add() {
    void storeTypedDetails()
    if (isMemberValid()) dispatch(addMember(listRef))
    sendToAllButFirebase(EventNames.appAddAnotherMemberClicked)
  }

  return (
    <AppButton
      type="secondary"
      size="large"
      label="Add another member"
      rightIcon={<AddMemberSign size={H(20)} color={Colors.orange100} />}
      shadowStyle={styles.place}
      onPress={add}
    />
  )
}

const styles = StyleSheet.create({ place: { alignSelf: 'center' } })
