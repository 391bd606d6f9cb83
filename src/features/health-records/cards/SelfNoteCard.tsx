import type { SelfNote } from '@/core/api/healthRecords'
import { CardFrame } from '@/features/health-records/cards/CardFrame'
import type { RecordCardProps } from '@/features/health-records/cards/recordCard'

export const SelfNoteCard = (_props: RecordCardProps<SelfNote>) => <CardFrame title="Self Notes" />
