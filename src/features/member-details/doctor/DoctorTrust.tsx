/*
 * Asks for the prescribing doctor as a radio group: no doctor, the doctor added through the sheet,
 * or one of the customer's known doctors. The choice comes from `useDoctorChoice`, while the added
 * doctor is read from the cart slice, so that row can stay when another doctor is chosen. Tapping
 * a row changes just the choice; a doctor coming back from the sheet goes to both places. When the
 * cart holds a doctor error, the block scrolls itself into view.
 */
import { useEffect, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { selectMobileNumber } from '@/core/user/userSlice'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { updateLocalDoctorDetails } from '@/features/cart/newCartSlice'
import { patientsSelectors } from '@/features/cart/patients/patientsSlice'
import { DoctorHeading } from '@/features/member-details/doctor/DoctorHeading'
import { DoctorRow } from '@/features/member-details/doctor/DoctorRow'
import {
  describeDoctor,
  isKnownDoctorChosen,
  NO_PRESCRIBING_DOCTOR,
} from '@/features/member-details/doctor/doctorRules'
import { FunnelAddDoctorBottomSheet } from '@/features/member-details/doctor/sheet/FunnelAddDoctorBottomSheet'
import { useDoctorChoice } from '@/features/member-details/doctor/useDoctorChoice'
import { useSelectedDoctorInfo } from '@/features/member-details/doctor/useSelectedDoctorInfo'
import type { MemberListRef } from '@/features/member-details/memberList'
import { scrollToSection } from '@/features/member-details/scrollToSection'
import { AppButton } from '@/ui/buttons/AppButton'
import { AppError } from '@/ui/inputs/AppError'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Plus } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'

const QUESTION = 'Who is your prescribing doctor?'
/** After this time, the line with the error has its place. */
const SCROLL_DELAY_MS = 20

export function DoctorTrust({ listRef }: { listRef: MemberListRef }) {
  const dispatch = useAppDispatch()
  const phoneNumber = useAppSelector(selectMobileNumber)
  // An empty name means that no doctor has been added, and the row for it is left out.
  const added = useAppSelector(state => state.newCart.localDoctorDetails)
  const doctorError = useAppSelector(state => state.newCart.doctorError)
  // Not shown anywhere: it is a dependency of the scroll effect. A second failed check with the
  // same error text would not run the effect again, but a changed count does.
  const failedChecks = useAppSelector(state => state.newCart.count)
  const patientCount = useAppSelector(patientsSelectors.selectTotal)
  const { associatedDoctorList, isLoading } = useSelectedDoctorInfo({ phoneNumber })
  // The hook also gets the known doctors, as an auto-tagged one among them may become the choice
  // without a tap.
  const [choice, setChoice] = useDoctorChoice(associatedDoctorList)
  const { addDoctorBottomSheetProps: sheet } = useNewOrderFunnelBottomSheets()
  // Tells the sheet where to open: true for the form of the added doctor, false for the search.
  const [isEditingDoctorDetails, setEditing] = useState(false)
  const block = useRef<View>(null)

  // Brings the question into view while an error stands, and again when the error, the count of
  // checks or the number of patients changes. The cleanup drops a waiting timer, so changes that
  // follow each other within 20 ms end in one scroll, and none happens after unmounting.
  useEffect(() => {
    if (!doctorError) return
    const timer = setTimeout(() => {
      scrollToSection(listRef, block.current)
      Keyboard.dismiss()
    }, SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [doctorError, failedChecks, patientCount, listRef])

  // `userSelected` marks the choice as made by a tap on a row. The doctor is copied, so the object
  // in the store or in the list stays as it is.
  const choose = (doctor: DoctorDetails) => setChoice({ ...doctor, userSelected: true })

  // Just the rows of known doctors report this event; the "No prescribing doctor" row and the
  // added doctor's row call `choose` directly.
  function chooseKnown(doctor: DoctorDetails) {
    choose(doctor)
    sendToAllButFirebase(EventNames.appDoctorTrustUserAddedDoctorFromList)
  }

  // The mode is set along with the opening, so the sheet starts on the right step. The click event
  // belongs to "Add your doctor" and is not sent for an edit.
  function openSheet(isEditing: boolean) {
    Keyboard.dismiss()
    setEditing(isEditing)
    sheet.openBottomSheet()
    if (!isEditing) sendToAllButFirebase(EventNames.searchOrAddDoctorClicked)
  }

  // Takes the result of both the directory search and the form. The doctor is chosen and also sent
  // to the cart slice, whose copy feeds the added row; that row is marked when both ids are equal.
  // For a typed doctor the id is the trimmed name, for one from the directory it is the phone
  // number.
  function addDoctorClicked(doctor: DoctorDetails) {
    setChoice(doctor)
    dispatch(updateLocalDoctorDetails(doctor))
    sheet.closeBottomSheet()
    scrollToSection(listRef, block.current)
  }

  // The first row compares with the number 0 strictly, so an open choice (id undefined) or a
  // withdrawn one (id -1) leaves it unmarked. The added doctor can be edited just without a
  // `partnerId`: a typed doctor has null there and gets the edit action, one from the directory
  // with a nonzero id does not. `collapsable={false}` keeps the outer view as a real native view
  // on Android, which the scroll needs as its target.
  return (
    <View ref={block} collapsable={false}>
      <DoctorHeading title={QUESTION} />
      <View style={styles.card}>
        <AppError error={doctorError} errorContainerStyle={styles.error} />
        <View role="radiogroup" aria-label={QUESTION}>
          <DoctorRow
            title="No prescribing doctor"
            isChosen={choice.id === 0}
            onPress={() => choose(NO_PRESCRIBING_DOCTOR)}
          />
          {Boolean(added.name) && (
            <DoctorRow
              title={added.name}
              lines={describeDoctor(added)}
              isChosen={choice.id === added.id}
              onPress={() => choose(added)}
              onEdit={added.partnerId ? undefined : () => openSheet(true)}
            />
          )}
          {associatedDoctorList.map(doctor => (
            <DoctorRow
              key={doctor.id}
              title={doctor.name}
              lines={describeDoctor(doctor)}
              isChosen={isKnownDoctorChosen(doctor, choice)}
              hasSentOrder={doctor.autoTagDoctor}
              onPress={() => chooseKnown(doctor)}
            />
          ))}
        </View>
        <View style={styles.add}>
          <AppButton
            type="ghost"
            size="small"
            label="Add your doctor"
            leftIcon={<Plus size={H(20)} color={Colors.green100} />}
            buttonStyle={styles.oneLine}
            shadowStyle={styles.oneLine}
            onPress={() => openSheet(false)}
          />
        </View>
      </View>
      <FunnelAddDoctorBottomSheet
        handle={sheet}
        doctorDetails={added}
        isEditingDoctorDetails={isEditingDoctorDetails}
        isLoading={isLoading}
        addDoctorClicked={addDoctorClicked}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: H(12),
    paddingHorizontal: H(16),
    borderRadius: H(16),
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 10px ${withOpacity(Colors.black, 0.08)}`,
  },
  error: { marginTop: H(16) },
  add: { alignItems: 'flex-start', paddingVertical: H(14) },
  oneLine: { width: 'auto' },
})
