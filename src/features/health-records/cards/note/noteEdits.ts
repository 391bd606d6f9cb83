import type { RecordId } from '@/core/api/customerRecords'
import type { RouteParams } from '@/core/navigation/routes'
import { createRowStates } from '@/core/rowStates'

/** A note as it was sent, for the editor to go on with. */
type SentNote = Pick<NonNullable<RouteParams['HealthProfileSelfNoteScreen']>, 'notesData' | 'data' | 'images'>

type LastEdit = {
  note?: SentNote
  end?: Promise<unknown>
  storedAt?: number
  withdrawOffer?: () => void
}

type ListedNote = { id: RecordId; timestamp?: string; askedAt?: number }

/** By the notes' ids. A new note has none yet, and is kept by its moment: the note's timestamp begins with that. */
const edits = createRowStates<LastEdit>()

const momentOf = ({ timestamp = '' }: { timestamp?: string }) =>
  timestamp.slice(0, 'YYYY-MM-DDTHH:mm:ss.SSS'.length)
const keysOf = (note: ListedNote) => [String(note.id), momentOf(note)]

/** The last edit of a note, unless the list that shows the note was asked for later. */
export const lastEditOf = ({ askedAt = 0, ...note }: ListedNote): SentNote | undefined =>
  keysOf(note)
    .map(edits.of)
    .find(({ note, storedAt = Infinity }) => note && askedAt < storedAt)?.note

/** Sends an edit once the one before has ended: it was written on top of that. */
export async function sendEdit(key: string, note: SentNote, send: () => Promise<void>): Promise<void> {
  const before = edits.of(key).end
  const end = before ? before.then(send, send) : send()
  // The words that were sent while the note was new are older.
  if (note.notesData) edits.change(momentOf(note.notesData), { note: undefined })
  edits.change(key, { note, end, storedAt: undefined })
  await end
  if (isLastEdit(key, note)) edits.change(key, { storedAt: Date.now() })
}

/** Resolves once no edit of the note is under way, however the last one went. */
export const lastEditEnded = (id: RecordId) => edits.of(String(id)).end?.catch(() => undefined)

export const isLastEdit = (key: string, note: SentNote) => edits.of(key).note === note

/** The next edit begins with the note as it is stored. */
export function dropEdit(key: string, note: SentNote) {
  if (isLastEdit(key, note)) edits.change(key, { note: undefined })
}

export const keepOffer = (key: string, withdrawOffer?: () => void) => edits.change(key, { withdrawOffer })

/** A customer who has deleted a note is offered nothing of it, not even an edit that is still under way. */
export function endEdits(note: ListedNote) {
  for (const key of keysOf(note)) {
    edits.of(key).withdrawOffer?.()
    edits.change(key, { note: undefined })
  }
}
