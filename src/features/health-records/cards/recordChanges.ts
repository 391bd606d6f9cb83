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

/** Each list passes these on to its cards. */
export type RecordCardProps<Record> = {
  /** `key` is unique among the records of all kinds. Changes after `askedAt`, the time of the request, are missing. */
  item: Record & { key: string; askedAt?: number }
  /** The member whose records are listed, if it is one member's list. */
  id?: RecordId
  customer?: CustomerRelation
  /** Fetches the tab's list again. If `isSilent`, the old list stays on screen until the new one has come. */
  refreshTimeline?: (activeTab: string | undefined, isSilent: boolean) => unknown
  activeTab?: string
}

type ListedRecord = { timestamp?: string; is_bookmarked?: boolean; askedAt?: number }

export type ChangeableRecord = RecordCardProps<ListedRecord> & {
  /** The record's name in analytics events. */
  recordType: 'report' | 'prescription' | 'self-note' | 'self-test'
  saveBookmark: (isBookmarked: boolean) => Promise<unknown>
  /** The message if a bookmark can't be saved. Without it, the sign just changes back. */
  bookmarkFailure?: string
  deleteRecord: () => Promise<unknown>
  /** Hides the card as soon as the deletion begins. */
  goesAtOnce?: boolean
  deletionFailure?: string
  /** Further parameters for the event of a failed deletion. */
  failedDeletion?: EventParameters
}

/** A list that was requested before the last press was saved has the old bookmark. There, the press counts. */
export function isBookmarked({ bookmarkPresses }: CardState, item: ListedRecord): boolean {
  const { askedAt = 0, is_bookmarked = false } = item
  const press = bookmarkPresses?.at(-1)
  return press && askedAt < (press.savedAt ?? Infinity) ? press.isBookmarked : is_bookmarked
}

/** Called for each fetched record. A deletion that didn't find a record has failed if a newer list still has it. */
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
