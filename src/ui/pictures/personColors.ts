import { RELATIVE_COLORS, type Look } from '@/core/user/familyLooks'

export type PersonColors = {
  /** The colour of the disc, or of the ring around a photo. */
  own: string
  /** A ring and a coloured figure in place of a coloured disc. */
  isOutlined?: boolean
}

/**
 * People's colours. There is no green, red or orange, since these judge values in a health profile. The colours also
 * differ in brightness, for people who see few colours. On a dark page a white ring sets them off.
 */
const SELF = '#2a5db0'
const RELATIVES = ['#75305b', '#3a99d0', '#7d5b40', '#8166cc', '#c8789a', '#2b2a5c']

/** Somebody from outside the family. */
const STRANGER = '#8d939c'

export function personColors(look?: Look): PersonColors {
  if (look === undefined) return { own: STRANGER }
  if (look === 'self') return { own: SELF }
  return { own: RELATIVES[look % RELATIVE_COLORS] ?? STRANGER, isOutlined: look >= RELATIVE_COLORS }
}
