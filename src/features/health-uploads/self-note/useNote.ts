import { useRef, useState } from 'react'
import { getDateFromString } from '@/core/dates/recordDates'
import type { RouteParams } from '@/core/navigation/routes'
import type { NoteDraft } from '@/features/health-uploads/uploadRouteParams'

export type NoteParams = NonNullable<RouteParams['HealthProfileSelfNoteScreen']>

/** Also false for the empty paragraphs that an editor leaves. */
const hasText = (html: string) => html.replace(/<[^>]*>|&nbsp;|\s/g, '') !== ''

/** What is held of a note while it is written. */
export function useNote({ edit, notesData, data, images, customerRelationId, customer }: NoteParams) {
  const stored = edit ? notesData : undefined
  // The camera hands back less than it found here, and the draft it hands back is older than what is held.
  const [memberId] = useState(customerRelationId ?? customer?.id)
  /** What the company has of it, as far as that is known. */
  const known = useRef({ stored, lostTry: data?.lostTry })
  const [title, setTitle] = useState(data?.title ?? stored?.title ?? '')
  const [date, setDate] = useState(() => {
    const held = data ? new Date(data.date) : getDateFromString(stored?.self_note_date ?? stored?.timestamp)
    // What isn't a date is shown as today's.
    return Number.isNaN(held.getTime()) ? new Date() : held
  })
  const [isBookmarked, setBookmarked] = useState(data?.is_bookmarked ?? stored?.is_bookmarked ?? false)

  // A keystroke draws nothing anew unless it is the first or takes the last sign away.
  const html = useRef(data?.discriptionText ?? stored?.note ?? '')
  const [isWritten, setWritten] = useState(() => hasText(data?.discriptionText ?? stored?.note ?? ''))
  const [getHtml] = useState(() => () => html.current)
  function setHtml(text: string) {
    html.current = text
    setWritten(hasText(text))
  }

  // A draft may have lost all photos.
  const [photos, setPhotos] = useState(
    images && (data || images.length > 0) ? images : (stored?.asset_urls ?? []),
  )
  const [lastImages, setLastImages] = useState(images)
  if (images !== lastImages) {
    setLastImages(images)
    if (images?.length) setPhotos(images)
  }

  const draft = (): NoteDraft => ({
    title,
    discriptionText: html.current,
    date: date.toISOString(),
    is_bookmarked: isBookmarked,
  })

  return {
    ...{ known, memberId, title, setTitle, date, setDate, isBookmarked, setBookmarked },
    ...{ getHtml, setHtml, isWritten, photos, setPhotos, draft },
  }
}

export type HeldNote = ReturnType<typeof useNote>
