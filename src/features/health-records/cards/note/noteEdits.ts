import type { RecordId } from '@/core/api/customerRecords'
import type { RouteParams } from '@/core/navigation/routes'
import { createRowStates } from '@/core/rowStates'

/** A note as it was sent, for the editor to go on with. */
export type SentNote = Pick<
  NonNullable<RouteParams['HealthProfileSelfNoteScreen']>,
  'notesData' | 'data' | 'images'
>

type LastEdit = { note?: SentNote; end?: Promise<unknown>; storedAt?: number }

/** By the notes' ids. */
const edits = createRowStates<LastEdit>()

/** The last edit of a note, unless the list that shows the note was asked for later. */
export function lastEditOf({ id, askedAt = 0 }: { id: RecordId; askedAt?: number }): SentNote | undefined {
  const { note, storedAt = Infinity } = edits.of(String(id))
  return askedAt < storedAt ? note : undefined
}

/** Sends an edit once the one before has ended: it was written on top of that. */
export async function sendEdit(id: RecordId, note: SentNote, send: () => Promise<void>): Promise<void> {
  const before = edits.of(String(id)).end
  const end = before ? before.then(send, send) : send()
  edits.change(String(id), { note, end, storedAt: undefined })
  await end
  if (isLastEdit(id, note)) edits.change(String(id), { storedAt: Date.now() })
}

export const isLastEdit = (id: RecordId, note: SentNote) => edits.of(String(id)).note === note

/** The next edit begins with the note as it is stored. */
export function dropEdit(id: RecordId, note: SentNote) {
  if (isLastEdit(id, note)) edits.change(String(id), { note: undefined })
}
