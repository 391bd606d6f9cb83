import type { RefObject } from 'react'
import type { Doctor } from '@/core/api/doctorRecords'
import type { ConsultationRecord } from '@/core/api/healthRecords'
import { CardFrame } from '@/features/health-records/cards/CardFrame'
import type { RecordCardProps } from '@/features/health-records/cards/recordCard'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type ConsultationProps = RecordCardProps<ConsultationRecord> & {
  /** The last choice in the sheet. Each choice is an object of its own, also when it is the same doctor again. */
  selectedDoctor?: Doctor
  /** Where the customer chooses the doctor. */
  doctorSheetRef?: RefObject<SheetMethods | null>
}

/** A prescription that the customer uploaded. */
export const Consultation = (_props: ConsultationProps) => <CardFrame title="Consultation" />
