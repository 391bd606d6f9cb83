import type { RecordId } from '@/core/api/customerRecords'
import { tryAfter, type Try } from '@/core/http/tryAfter'
import type { RouteParams } from '@/core/navigation/routes'
import { createRowStates } from '@/core/rowStates'

/** A note as the customer sent it. The editor opens with it again. */
type SentNote = Pick<NonNullable<RouteParams['HealthProfileSelfNoteScreen']>, 'notesData' | 'data' | 'images'>

type LastEdit = {
  note?: SentNote
  lastTry?: Try
  storedAt?: number
  withdrawOffer?: () => void
}

type ListedNote = { id: RecordId; timestamp?: string; askedAt?: number }

/** Kept by the notes' ids. A new note has no id yet, so it is kept by its moment: the first part of its timestamp. */
const edits = createRowStates<LastEdit>()

const momentOf = ({ timestamp = '' }: { timestamp?: string }) =>
  timestamp.slice(0, 'YYYY-MM-DDTHH:mm:ss.SSS'.length)
const keysOf = (note: ListedNote) => [String(note.id), momentOf(note)]

/** The last edit of a note, unless the list that shows the note was requested after the edit had been stored. */
export const lastEditOf = ({ askedAt = 0, ...note }: ListedNote): SentNote | undefined =>
  keysOf(note)
    .map(edits.of)
    .find(({ note, storedAt = Infinity }) => note && askedAt < storedAt)?.note

/** Sends an edit after the one before has ended, since the customer wrote it on top of that one. */
export async function sendEdit(
  key: string,
  note: SentNote,
  send: (signal: AbortSignal) => Promise<void>,
): Promise<void> {
  const thisTry = tryAfter(edits.of(key).lastTry, send)
  // The words that were sent while the note was new are older than these.
  if (note.notesData) edits.change(momentOf(note.notesData), { note: undefined })
  edits.change(key, { note, lastTry: thisTry, storedAt: undefined })
  await thisTry.end
  if (isLastEdit(key, note)) edits.change(key, { storedAt: Date.now() })
}

/** Resolves when the last edit of the note has ended, even if it failed. */
export const lastEditEnded = (id: RecordId) => edits.of(String(id)).lastTry?.end.catch(() => undefined)

export const isLastEdit = (key: string, note: SentNote) => edits.of(key).note === note

/** Forgets an edit, so that the next one begins with the stored note. */
export function dropEdit(key: string, note: SentNote) {
  if (isLastEdit(key, note)) edits.change(key, { note: undefined })
}

export const keepOffer = (key: string, withdrawOffer?: () => void) => edits.change(key, { withdrawOffer })

/** After the customer has deleted a note, none of its edits is offered again, not even one that is still being sent. */
export function endEdits(note: ListedNote) {
  for (const key of keysOf(note)) {
    edits.of(key).withdrawOffer?.()
    edits.change(key, { note: undefined })
  }
}
