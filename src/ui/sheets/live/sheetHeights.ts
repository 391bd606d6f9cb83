import type { SheetSettings } from '@/ui/sheets/sheet.types'

/** In points. */
export type SheetMeasures = {
  /** From the system's upper bar to the lower edge. */
  room: number
  handle: number
  /** The height below the content: the footer with the system's lower bar, or the bar alone. */
  foot: number
  lowerBar: number
  keyboard: number
}

/**
 * The greatest height of the content, if the content gives the sheet its height. If it needs more, its lists scroll.
 */
export function contentLimit({ room, handle, foot, lowerBar, keyboard }: SheetMeasures, most = Infinity) {
  return Math.max(0, Math.min(most + lowerBar, room - keyboard) - handle - foot)
}

/** The heights at which a sheet can rest, lowest first: the owner's heights, and the content's if it is given. */
export function restingHeights(
  { room, handle, foot, lowerBar }: SheetMeasures,
  snapPoints: SheetSettings['snapPoints'] = [],
  content?: number,
): number[] {
  const fixed = snapPoints.map(at => (typeof at === 'number' ? at + lowerBar : (parseFloat(at) / 100) * room))
  const heights = content === undefined ? fixed : [...fixed, handle + content + foot]
  // The library compares positions exactly, and fractions would never add up to the same twice.
  return heights.map(height => Math.max(1, Math.min(Math.ceil(height), room))).sort((a, b) => a - b)
}
