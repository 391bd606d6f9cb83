import type { HealthRecord } from '@/core/api/health/healthRecords'
import { formatRecordTime } from '@/core/dates/recordDates'

/** The lists that the records are kept in. */
type RecordListType = 'reports' | 'prescriptions' | 'others'

/** A record with its name and its list, as the viewer needs it. */
type OpenedRecord = HealthRecord & { name: string; type: RecordListType }

/** The lists pass these on to each record. */
export type RecordListProps = { type: RecordListType; onRecordPress: (record: OpenedRecord) => void }

const KIND_WORDS: Record<RecordListType, string> = { reports: 'Report', prescriptions: 'Rx', others: 'File' }

/** A record's name in the lists, and its file's name when the file is opened or saved. */
export const recordFileName = (record: HealthRecord, type: RecordListType): string =>
  record.file_name ||
  [KIND_WORDS[type], formatRecordTime(record.created_at, 'DD.MM.YYYY')].filter(Boolean).join('_')

/** The tests and checkups that a report covers. */
export const testsOfReport = ({ individual_test_names, package_names }: HealthRecord): string =>
  [...(individual_test_names ?? []), ...(package_names ?? [])].join(', ')
