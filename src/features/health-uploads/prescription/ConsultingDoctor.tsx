import { useRef } from 'react'
import { Keyboard } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { ChoiceBox } from '@/features/health-uploads/InputBox'
import { AddDoctorBottomSheet } from '@/features/profile/doctors/AddDoctorBottomSheet'
import { SelectDoctorBottomSheet } from '@/features/profile/doctors/SelectDoctorBottomSheet'
import { Colors } from '@/ui/kit/colors'
import { ChevronDown } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type ConsultingDoctorProps = {
  doctors: Doctor[]
  loadDoctors: () => void
  selectedDoctor?: Doctor
  setSelectedDoctor: (doctor: Doctor) => void
}

/** One of the customer's doctors, or a new one. */
export function ConsultingDoctor(props: ConsultingDoctorProps) {
  const { doctors, loadDoctors, selectedDoctor, setSelectedDoctor } = props
  const doctorSheetRef = useRef<SheetMethods>(null)
  const addDoctorSheetRef = useRef<SheetMethods>(null)

  function choose() {
    Keyboard.dismiss()
    if (doctors.length > 0) return doctorSheetRef.current?.expand()
    // They may have failed to come with the form, and are here by the next press.
    loadDoctors()
    addDoctorSheetRef.current?.present()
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
        {...{ doctorSheetRef, addDoctorSheetRef, doctors, selectedDoctor, setSelectedDoctor }}
      />
      <AddDoctorBottomSheet {...{ addDoctorSheetRef, setSelectedDoctor }} onSaveDoctor={loadDoctors} />
    </>
  )
}
