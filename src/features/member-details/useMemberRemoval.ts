/*
 * Takes a chosen member out of the order in two steps that share the selected patient and a ref.
 * Asking stores the patient, sets the ref and opens the sheet after a short delay. Confirming
 * clears the ref, dispatches the removal, reports it and closes the sheet.
 */
import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { removePatientFromCart } from '@/features/cart/patients/patientOperations'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'

const KEYBOARD_LEAVES_MS = 200

/** Takes a member out of the order, once the customer has confirmed it in a sheet. */
export function useMemberRemoval() {
  const dispatch = useAppDispatch()
  const { ref, setShow, openBottomSheet, closeBottomSheet } = useSheetHandle()
  // Stays after the removal, since the closing sheet still shows the name.
  const [selectedPatient, setSelectedPatient] = useState<CartPatient>()
  const isAsking = useRef(false)

  function askToRemove(patient: CartPatient) {
    setSelectedPatient(patient)
    isAsking.current = true
    Keyboard.dismiss()
    setTimeout(openBottomSheet, KEYBOARD_LEAVES_MS)
  }

  function handleRemoveMember() {
    // A ref changes at once, while state waits for the next render. So a second press on the
    // confirm button, while the sheet is still closing, finds false here and neither removes nor
    // reports again.
    if (!selectedPatient || !isAsking.current) return
    isAsking.current = false
    dispatch(removePatientFromCart(selectedPatient.id))
    easeInEaseOut()
    sendToAllButFirebase(EventNames.appMemberRemoveMemberClicked, { memberNumber: selectedPatient })
    closeBottomSheet()
  }

  return {
    askToRemove,
    sheetProps: { ref, selectedPatient, handleRemoveMember, setShowRemoveMemberBottomSheet: setShow },
  }
}
