import { useEffect, type RefObject } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import type { ConsultationRecord } from '@/core/api/health/healthRecords'
import { updatePrescriptionBookmark } from '@/core/api/health/prescriptionsApi'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createObservable } from '@/core/observable'
import { untilLogout } from '@/core/store/session'
import { changeCard } from '@/features/health-records/cards/cardState'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

export type DoctorChoice = {
  /** The last choice in the sheet. Each choice must be a new object, even if it is the same doctor again. */
  selectedDoctor?: Doctor
  /** The sheet in which the customer chooses the doctor. */
  doctorSheetRef?: RefObject<Pick<SheetMethods, 'expand'> | null>
}

type Asking = DoctorChoice & { key: string }

/**
 * All cards of a list get the same choice. It is for the card that was pressed last, if it was made after that press.
 */
const lastAsking = createObservable<Asking | undefined>(undefined)

export function askForDoctor(asking: Asking): void {
  lastAsking.set(asking)
  asking.doctorSheetRef?.current?.expand()
}

export function useDoctorChoice(
  record: ConsultationRecord & { key: string },
  { selectedDoctor, doctorSheetRef }: DoctorChoice,
): void {
  const { key, id } = record
  useEffect(() => {
    const asking = lastAsking.current()
    if (asking?.key !== key || asking.doctorSheetRef !== doctorSheetRef) return
    if (!selectedDoctor || selectedDoctor === asking.selectedDoctor) return
    lastAsking.set(undefined)
    void saveDoctor(key, id, selectedDoctor)
  }, [key, id, selectedDoctor, doctorSheetRef])
}

async function saveDoctor(key: string, consultationId: ConsultationRecord['id'], { id, name }: Doctor) {
  changeCard(key, { doctor: { name, isSaved: false } })
  try {
    await untilLogout(updatePrescriptionBookmark(consultationId, { doctor_id: id }))
    changeCard(key, { doctor: { name, isSaved: true } })
  } catch {
    changeCard(key, { doctor: undefined })
    toastAlertMessage("Couldn't save, Please try again")
  }
}
