import type { Banner } from '@/core/config/documents/pages/sectionConfig'

const EMPTY_SLIDES: Banner[] = [{}, {}, {}]

/**
 * The entries that get a slide. An entry with an empty picture address is left out, so that each text stands with its
 * own picture. If no entry would be left, all of them stay.
 */
export function labSlides(entries: Banner[] = []): Banner[] {
  const pictured = entries.filter(entry => entry.imageUrl !== '')
  if (pictured.length > 0) return pictured
  return entries.length > 0 ? entries : EMPTY_SLIDES
}

/** The opacity of a slide's texts and dot. Between the last slide and the first they change at once. */
export function crossFade(scrollX: number, position: number, count: number): number {
  'worklet'
  return Math.max(0, 1 - Math.abs((scrollX > count - 1 ? 0 : scrollX) - position))
}
