/*
 * Shows the chosen doctor in a box that opens one of two sheets: one to select a doctor, one to
 * add one. The choice itself belongs to the parent, and both sheets report to it through
 * `setSelectedDoctor`. A saved doctor also makes the list load again.
 */
import { useRef } from 'react'
import { Keyboard } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { ChoiceBox } from '@/features/health-uploads/InputBox'
import { AddDoctorBottomSheet } from '@/features/profile/doctors/AddDoctorBottomSheet'
import { SelectDoctorBottomSheet } from '@/features/profile/doctors/SelectDoctorBottomSheet'
import type { useDoctors } from '@/features/profile/doctors/useDoctors'
import { Colors } from '@/ui/kit/colors'
import { ChevronDown } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type ConsultingDoctorProps = {
  doctorList: ReturnType<typeof useDoctors>
  selectedDoctor?: Doctor
  setSelectedDoctor: (doctor: Doctor) => void
}

/** The customer chooses one of their doctors here, or adds a new one. */
export function ConsultingDoctor(props: ConsultingDoctorProps) {
  const { doctorList, selectedDoctor, setSelectedDoctor } = props
  const { doctors, missing, areKnown, loadDoctors, completeDoctors } = doctorList
  const doctorSheetRef = useRef<SheetMethods>(null)
  const addDoctorSheetRef = useRef<SheetMethods>(null)

  // `completeDoctors` isn't awaited, so the choice of sheet rests on the list of this render. An
  // empty list with `areKnown` true leads to adding a doctor; an empty one with `areKnown` false
  // leads to the selection.
  function choose() {
    Keyboard.dismiss()
    completeDoctors()
    // If the doctors couldn't be loaded, the customer may still have some, and must not be asked to add them again.
    if (doctors.length > 0 || !areKnown) doctorSheetRef.current?.expand()
    else addDoctorSheetRef.current?.present()
  }

  return (
    <>
      <ChoiceBox
        label="Consulting Doctor"
        required
        value={selectedDoctor?.name}
        placeholder="Doctor Name"
        icon={<ChevronDown size={20} color={Colors.grey80} />}
        onPress={choose}
      />
      <SelectDoctorBottomSheet
        {...{ doctorSheetRef, addDoctorSheetRef, doctors, missing, selectedDoctor, setSelectedDoctor }}
      />
      <AddDoctorBottomSheet {...{ addDoctorSheetRef, setSelectedDoctor }} onSaveDoctor={loadDoctors} />
    </>
  )
}
