import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { RecordId } from '@/core/api/customerRecords'
import { updateSelfNote, uploadSelfNote } from '@/core/api/health/selfNotesApi'
import { getFormattedDate } from '@/core/dates/recordDates'
import { showErrorToast } from '@/core/messages/toast'
import { untilLogout } from '@/core/store/session'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import type { HeldNote } from '@/features/health-uploads/self-note/useNote'

/** Tells whether the note is saved; the customer hears of it when it isn't. `html` is the editor's own. */
export async function sendNote(note: HeldNote, html: string, customerId?: RecordId): Promise<boolean> {
  const { stored, storedPhotos, photos, memberId, title, date, isBookmarked } = note
  const fields = { customer_relation_id: memberId, title, is_bookmarked: isBookmarked }
  const operation = stored ? 'update' : 'create'
  const report = (status: 'Success' | 'Failed', value: object) =>
    sendToAllServices(EventNames.selfNoteAdded, { memberId: customerId, operation, value, status })

  const newPhotos = stored ? photos.filter(photo => !storedPhotos.includes(photo)) : photos
  const form = {
    ...fields,
    note: html,
    self_note_date: getFormattedDate(date),
    files: newPhotos.map(photo => getFileMeta(photo, 'image')),
    ...(stored && { deletion_files: storedPhotos.filter(photo => !photos.includes(photo)) }),
  }
  try {
    await untilLogout(stored ? updateSelfNote(form, stored.id) : uploadSelfNote(form))
  } catch {
    report('Failed', { ...fields, note: note.getHtml(), self_note_date: date.toISOString(), files: photos })
    showErrorToast('Value out-of-range. Please verify your entered value.')
    return false
  }
  report('Success', form)
  return true
}
