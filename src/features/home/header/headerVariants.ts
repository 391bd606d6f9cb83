import { system } from '@/platform/device/system'
import { H, V, pressHeight } from '@/ui/scale'

/** Keeps a centred title clear of the city above it, which grows with large text. */
const TITLE_ROOM = H(20) * Math.max(0, system.fontScale - 1) + pressHeight(56) - V(56)

const variant = (height: number, shift: number, searchShift: number, extra = 0) => ({
  height: V(height) + extra,
  /** How far the header has moved when it is collapsed. */
  shift: V(shift) - extra,
  /** How far the search block has moved within it by then. */
  searchShift: V(searchShift),
})

export function headerVariant(isPersonalised: boolean, withTitle: boolean, withPromotion: boolean) {
  if (isPersonalised) return variant(310, -222, withTitle && withPromotion ? 40 : 12)
  if (withTitle)
    return withPromotion ? variant(290, -196, 40, TITLE_ROOM) : variant(250, -160, 12, TITLE_ROOM)
  return withPromotion ? variant(370, -278, 40) : variant(360, -272, 12)
}

/** The scroll offset at which the header is collapsed. */
export const collapseDistance = (withTitle: boolean) => V(withTitle ? 212 : 305)

/** Where a page's first section starts, below the header with the same flags. */
export const getFlatlistTopPadding = (isPersonalised: boolean, withTitle: boolean, withPromotion: boolean) =>
  headerVariant(isPersonalised, withTitle, withPromotion).height + V(36)
