import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'

/** What a list hands to each of its cards. */
export type RecordCardProps<Record> = {
  /** `key` tells the records of all kinds apart. */
  item: Record & { key: string }
  /** The member whose records are listed, if it is one member's list. */
  id?: RecordId
  customer?: CustomerRelation
  /** Fetches the list of the tab again; a silent time it stays in sight meanwhile. */
  refreshTimeline?: (activeTab: string | undefined, isSilent: boolean) => unknown
  activeTab?: string
}
