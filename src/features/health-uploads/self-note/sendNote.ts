import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import type { SelfNote } from '@/core/api/health/healthRecords'
import { updateSelfNote, uploadSelfNote } from '@/core/api/health/selfNotesApi'
import { getFormattedDate } from '@/core/dates/recordDates'
import { isNotFound, isRefusal } from '@/core/http/apiError'
import { RouteNames } from '@/core/navigation/routeNames'
import { untilLogout } from '@/core/store/session'
import { cardState } from '@/features/health-records/cards/cardState'
import { dropEdit, isLastEdit, keepOffer, sendEdit } from '@/features/health-records/cards/note/noteEdits'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { recordKeyOf } from '@/features/health-records/timeline/timelineItems'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import { findStored } from '@/features/health-uploads/lostTries'
import type { HeldNote } from '@/features/health-uploads/self-note/useNote'
import { tellFailure } from '@/features/health-uploads/uploadEnds'
import type { NoteDraft } from '@/features/health-uploads/uploadRouteParams'

/**
 * Resolves to whether the note is saved. If it isn't, the customer gets a message. If the customer has left the note,
 * the message offers to open it again. `html` is the editor's newest text.
 */
export async function sendNote(
  screenKey: string,
  note: HeldNote,
  html: string,
  customerId?: RecordId,
): Promise<boolean> {
  const { known, photos, memberId, title, date, isBookmarked } = note
  const { stored } = known.current
  const fields = { customer_relation_id: memberId, title, is_bookmarked: isBookmarked }
  const texts = { ...fields, note: html, self_note_date: getFormattedDate(date) }
  const operation = stored ? 'update' : 'create'
  const report = (status: 'Success' | 'Failed', value: object) =>
    sendToAllServices(EventNames.selfNoteAdded, { memberId: customerId, operation, value, status })

  // An edit that doesn't change the photos can be sent again as it is.
  const isRepeatable = stored && photos.join() === (stored.asset_urls ?? []).join()
  const thisTry = isRepeatable
    ? known.current.lostTry
    : { sentAt: texts.self_note_date, content: JSON.stringify([texts, photos]) }
  const data = { ...note.draft(), discriptionText: html, lostTry: thisTry }
  const sent = { ...(stored && { notesData: stored }), data, images: photos }
  const key = stored ? String(stored.id) : texts.self_note_date
  const send = async (signal: AbortSignal) => report('Success', await storeOnce(note, texts, thisTry, signal))
  try {
    await sendEdit(key, sent, send)
    return true
  } catch (error) {
    report('Failed', { ...fields, note: note.getHtml(), self_note_date: date.toISOString(), files: photos })
    // The note may be stored although the answer was lost.
    if (!isRefusal(error)) tellRecordsChanged()
    // Say nothing if a later edit holds these words, too, or if the customer has deleted the note.
    if (!isLastEdit(key, sent) || (stored && isNotFound(error) && isDeleted(stored))) return false

    const { stored: notesData, lostTry } = known.current
    // Without `customer`, the app later goes back from the saved note to the screen where the customer is now.
    const params = {
      ...{ edit: Boolean(notesData), notesData, customerRelationId: memberId },
      ...{ data: { ...data, lostTry }, images: photos },
    }
    const withdrawOffer = tellFailure(
      screenKey,
      'Value out-of-range. Please verify your entered value.',
      { name: RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN, params },
      () => dropEdit(key, sent),
    )
    keepOffer(key, withdrawOffer)
    return false
  }
}

function isDeleted(note: SelfNote) {
  const { isBeingDeleted, isGone } = cardState(recordKeyOf('self_notes', note))
  return isBeingDeleted || isGone
}

type Texts = Parameters<typeof uploadSelfNote>[0]
type LostTry = NoteDraft['lostTry']

/** Stores a note and its photos once, even if the answer to the last try was lost. Resolves to the form. */
async function storeOnce(
  { known, memberId, photos }: HeldNote,
  texts: Texts,
  thisTry: LostTry,
  signal: AbortSignal,
) {
  const { stored, lostTry } = known.current
  const found = lostTry && (await untilLogout(findNote(memberId, stored, lostTry)))
  const isStored = found && !stored && lostTry.content === thisTry?.content
  const target = isStored ? undefined : (found ?? stored)
  const storedPhotos = target?.asset_urls ?? []
  const form = {
    ...texts,
    files: photos.filter(photo => !storedPhotos.includes(photo)).map(photo => getFileMeta(photo, 'image')),
    ...(target && { deletion_files: storedPhotos.filter(photo => !photos.includes(photo)) }),
  }
  if (isStored) return form
  known.current = { stored: target, lostTry: thisTry }
  try {
    await untilLogout(target ? updateSelfNote(form, target.id, signal) : uploadSelfNote(form, signal))
  } catch (error) {
    if (isRefusal(error)) known.current.lostTry = undefined
    throw error
  }
  return form
}

/** The note as the company has it now, or undefined if the company doesn't have it. */
async function findNote(
  memberId: RecordId | undefined,
  stored: SelfNote | undefined,
  { sentAt }: NonNullable<LostTry>,
) {
  const found = await findStored('self_notes', memberId, ({ id, timestamp }) =>
    stored ? String(id) === String(stored.id) : timestamp?.startsWith(sentAt),
  )
  // Each answer has newly signed addresses. The editor knows the photos by their old ones, so these are kept.
  const known = stored?.asset_urls ?? []
  const knownAddress = (url: string) => known.find(one => fileOf(one) === fileOf(url)) ?? url
  return found && { ...found, asset_urls: found.asset_urls?.map(knownAddress) }
}

const fileOf = (url: string) => url.split('?')[0]
