import type { RecordId } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const main = createApiClient(settings.API_HOST, true)

type SelfNoteFields = {
  customer_relation_id?: RecordId
  title?: string
  note?: string
  self_note_date?: string
  is_bookmarked?: boolean
  files?: UploadFile[]
}

export const uploadSelfNote = async (selfNote: SelfNoteFields, signal?: AbortSignal) => {
  const { customer_relation_id, title = '', note = '', self_note_date = '', is_bookmarked = false } = selfNote
  const texts = { customer_relation_id, title, note, self_note_date, is_bookmarked }
  const form = await createForm(texts, { files: selfNote.files })
  return main.post<unknown>('/health_profile/self_note/', form, { signal })
}

/** Sends a text only if it isn't empty. Sends the bookmark and the files to delete whenever they are given. */
export const updateSelfNote = async (
  selfNote: SelfNoteFields & { deletion_files?: RecordId[] },
  noteId: RecordId,
  signal?: AbortSignal,
) => {
  const texts = {
    customer_relation_id: selfNote.customer_relation_id,
    title: selfNote.title || undefined,
    note: selfNote.note || undefined,
    self_note_date: selfNote.self_note_date || undefined,
    is_bookmarked: selfNote.is_bookmarked,
    deletion_files: selfNote.deletion_files?.join(),
  }
  const form = await createForm(texts, { files: selfNote.files })
  return main.patch<unknown>(uri`/health_profile/self_note/${noteId}/`, form, { signal })
}

export const deleteSelfNote = (noteId: RecordId) =>
  main.delete<unknown>(uri`/health_profile/self_note/${noteId}/`)
