import { EventNames, type EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { isNotFound, isRefusal } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { cardState, changeCard, type CardState } from '@/features/health-records/cards/cardState'
import { showBookmarkToast } from '@/features/health-records/cards/showBookmarkToast'
import { tellCardDeleted, tellRecordsChanged } from '@/features/health-records/recordsChanged'

/** What a list hands to each of its cards. */
export type RecordCardProps<Record> = {
  /** `key` tells the records of all kinds apart. What has changed since `askedAt` isn't in it. */
  item: Record & { key: string; askedAt?: number }
  /** The member whose records are listed, if it is one member's list. */
  id?: RecordId
  customer?: CustomerRelation
  /** Fetches the list of the tab again; a silent time it stays in sight meanwhile. */
  refreshTimeline?: (activeTab: string | undefined, isSilent: boolean) => unknown
  activeTab?: string
}

type ListedRecord = { timestamp?: string; is_bookmarked?: boolean; askedAt?: number }

export type ChangeableRecord = RecordCardProps<ListedRecord> & {
  /** What the events call it. */
  recordType: 'report' | 'prescription' | 'self-note' | 'self-test'
  saveBookmark: (isBookmarked: boolean) => Promise<unknown>
  /** The words for a bookmark that could not be saved. Without them the sign just turns back. */
  bookmarkFailure?: string
  deleteRecord: () => Promise<unknown>
  /** Out of sight already while it is being deleted. */
  goesAtOnce?: boolean
  deletionFailure?: string
  /** More for the event of a failed deletion. */
  failedDeletion?: EventParameters
}

/** The last press counts in each list that was asked for before it was saved. */
export function isBookmarked({ bookmarkPresses }: CardState, item: ListedRecord): boolean {
  const { askedAt = 0, is_bookmarked = false } = item
  const press = bookmarkPresses?.at(-1)
  return press && askedAt < (press.savedAt ?? Infinity) ? press.isBookmarked : is_bookmarked
}

/** For each record that a list has fetched. */
export function followFetched({ item, deletionFailure }: ChangeableRecord): void {
  const { missingSince = Infinity } = cardState(item.key)
  if ((item.askedAt ?? 0) < missingSince) return
  changeCard(item.key, { missingSince: undefined })
  if (deletionFailure) toastAlertMessage(deletionFailure)
}

export async function bookmark(record: ChangeableRecord, isBookmarked: boolean): Promise<void> {
  const { item, refreshTimeline, activeTab, bookmarkFailure } = record
  const press = { isBookmarked }
  const presses = () => cardState(item.key).bookmarkPresses ?? []
  const changePress = (...changed: ReturnType<typeof presses>) =>
    changeCard(item.key, { bookmarkPresses: presses().flatMap(one => (one === press ? changed : one)) })
  changeCard(item.key, { bookmarkPresses: [...presses(), press] })
  try {
    await untilLogout(record.saveBookmark(isBookmarked))
  } catch {
    changePress()
    if (bookmarkFailure) toastAlertMessage(bookmarkFailure)
    return
  }
  changePress({ isBookmarked, savedAt: Date.now() })
  report(record, EventNames.healthRecordBookmarked, { status: isBookmarked ? 'bookmarked' : 'unbookmarked' })
  refreshTimeline?.(activeTab, true)
  showBookmarkToast(isBookmarked)
}

export async function remove(record: ChangeableRecord): Promise<void> {
  const { key } = record.item
  if (cardState(key).isBeingDeleted) return
  changeCard(key, { isBeingDeleted: true, isGone: record.goesAtOnce })
  try {
    await untilLogout(record.deleteRecord()).catch((error: unknown) => {
      if (!cardState(key).isDeletionInDoubt || !isNotFound(error)) throw error
    })
  } catch (error) {
    const isMissing = isNotFound(error)
    changeCard(key, {
      isBeingDeleted: false,
      isGone: false,
      missingSince: isMissing ? Date.now() : undefined,
      isDeletionInDoubt: !isRefusal(error),
    })
    report(record, EventNames.deleteRecordClicked, { status: 'failed', ...record.failedDeletion })
    if (isMissing) tellRecordsChanged()
    else if (record.deletionFailure) toastAlertMessage(record.deletionFailure)
    return
  }
  changeCard(key, { isGone: true })
  tellCardDeleted()
  report(record, EventNames.deleteRecordClicked, { status: 'deleted' })
}

const report = (
  { customer, recordType }: ChangeableRecord,
  event: EventName,
  eventParameters: EventParameters,
) => sendToAllServices(event, { memberId: customer?.id, recordType, ...eventParameters })
