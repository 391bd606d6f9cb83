import { useRef, useState } from 'react'
import { getDateFromString } from '@/core/dates/recordDates'
import type { RouteParams } from '@/core/navigation/routes'
import type { NoteDraft } from '@/features/health-uploads/uploadRouteParams'

export type NoteParams = NonNullable<RouteParams['HealthProfileSelfNoteScreen']>

/** Empty paragraphs, which an editor may leave, aren't text. */
const hasText = (html: string) => html.replace(/<[^>]*>|&nbsp;|\s/g, '') !== ''

/** The state of a note while the customer writes it. */
export function useNote({ edit, notesData, data, images, customerRelationId, customer }: NoteParams) {
  const stored = edit ? notesData : undefined
  // The camera returns fewer parameters, and an older draft. So this state keeps its values, and takes only new photos.
  const [memberId] = useState(customerRelationId ?? customer?.id)
  /** The note as the company has it, as far as the app knows. */
  const known = useRef({ stored, lostTry: data?.lostTry })
  const [title, setTitle] = useState(data?.title ?? stored?.title ?? '')
  const [date, setDate] = useState(() => {
    const held = data ? new Date(data.date) : getDateFromString(stored?.self_note_date ?? stored?.timestamp)
    // If the note has no valid date, the screen shows today's.
    return Number.isNaN(held.getTime()) ? new Date() : held
  })
  const [isBookmarked, setBookmarked] = useState(data?.is_bookmarked ?? stored?.is_bookmarked ?? false)

  // The text is in a ref, so typing doesn't draw the screen again. Only the first sign and the loss of the last one do.
  const html = useRef(data?.discriptionText ?? stored?.note ?? '')
  const [isWritten, setWritten] = useState(() => hasText(data?.discriptionText ?? stored?.note ?? ''))
  const [getHtml] = useState(() => () => html.current)
  function setHtml(text: string) {
    html.current = text
    setWritten(hasText(text))
  }

  // If there is a draft, even an empty list counts, since the customer may have removed all photos.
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
