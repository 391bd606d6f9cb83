import type { VitalRecord } from '@/core/api/healthRecords'
import { CardFrame } from '@/features/health-records/cards/CardFrame'
import type { RecordCardProps } from '@/features/health-records/cards/recordCard'

/** A blood pressure or blood sugar that the customer measured. */
export const SelfTestCard = (_props: RecordCardProps<VitalRecord>) => <CardFrame title="Self Test" />
