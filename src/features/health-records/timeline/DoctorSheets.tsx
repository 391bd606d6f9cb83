import { useImperativeHandle, useRef, type Ref } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import { useAppSelector } from '@/core/store/state'
import { selectMobileNumber } from '@/core/user/userSlice'
import { AddDoctorBottomSheet } from '@/features/profile/doctors/AddDoctorBottomSheet'
import { SelectDoctorBottomSheet } from '@/features/profile/doctors/SelectDoctorBottomSheet'
import { useDoctors } from '@/features/profile/doctors/useDoctors'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

export type DoctorSheetsMethods = Pick<SheetMethods, 'expand'> & {
  /** Loads the doctors before the sheet first opens. */
  loadDoctors: () => void
}

type DoctorSheetsProps = {
  ref: Ref<DoctorSheetsMethods>
  selectedDoctor?: Doctor
  /** Each choice is a new object, even if it is the same doctor again. */
  setSelectedDoctor: (doctor?: Doctor) => void
}

/**
 * Lets the customer choose a consultation's doctor from the account's doctors. They are loaded when the sheet opens.
 */
export function DoctorSheets({ ref, selectedDoctor, setSelectedDoctor }: DoctorSheetsProps) {
  const { doctors, missing, loadDoctors, completeDoctors } = useDoctors(useAppSelector(selectMobileNumber))
  const doctorSheet = useRef<SheetMethods>(null)
  const addDoctorSheet = useRef<SheetMethods>(null)
  const choose = (doctor: Doctor) => setSelectedDoctor({ ...doctor })

  useImperativeHandle(ref, () => ({
    loadDoctors,
    expand() {
      completeDoctors()
      // The last choice was for another consultation.
      setSelectedDoctor(undefined)
      doctorSheet.current?.expand()
    },
  }))

  return (
    <>
      <SelectDoctorBottomSheet
        doctorSheetRef={doctorSheet}
        addDoctorSheetRef={addDoctorSheet}
        doctors={doctors}
        missing={missing}
        selectedDoctor={selectedDoctor}
        setSelectedDoctor={choose}
      />
      <AddDoctorBottomSheet
        addDoctorSheetRef={addDoctorSheet}
        onSaveDoctor={loadDoctors}
        setSelectedDoctor={choose}
      />
    </>
  )
}
