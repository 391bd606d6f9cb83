import { RELATIVE_COLORS, type Look } from '@/core/user/familyLooks'

export type PersonColors = {
  /** The colour of the disc, or of the ring around a photo. */
  own: string
  /** The same colour for a dark page. */
  onDark: string
  /** A ring and a coloured figure in place of a coloured disc. */
  isOutlined?: boolean
}

/**
 * People's colours. There is no green, red or orange, since these judge values in a health profile. The colours also
 * differ in brightness, for people who see few colours.
 */
const SELF: PersonColors = { own: '#2a5db0', onDark: '#7fa9f2' }

const RELATIVES: PersonColors[] = [
  { own: '#75305b', onDark: '#d868b4' },
  { own: '#3f9fd6', onDark: '#8fd3f7' },
  { own: '#7d5b40', onDark: '#c9a283' },
  { own: '#8166cc', onDark: '#c3b0fa' },
  { own: '#c8789a', onDark: '#f9c6d6' },
  { own: '#2b2a5c', onDark: '#7f7bd6' },
]

/** Somebody from outside the family. */
const STRANGER: PersonColors = { own: '#8d939c', onDark: '#b4bac3' }

export function personColors(look?: Look): PersonColors {
  if (look === undefined) return STRANGER
  if (look === 'self') return SELF
  const colors = RELATIVES[look % RELATIVE_COLORS] ?? STRANGER
  return { ...colors, isOutlined: look >= RELATIVE_COLORS }
}
