import type { LabReportRecord } from '@/core/api/healthRecords'
import { CardFrame } from '@/features/health-records/cards/CardFrame'
import type { RecordCardProps } from '@/features/health-records/cards/recordCard'

/** A report of the company's laboratories, or one that the customer uploaded. */
export const EventCard = (_props: RecordCardProps<LabReportRecord>) => <CardFrame title="Lab Report" />
