import { mvs } from '@/ui/scale'

const variant = (height: number, shift: number, searchShift: number) => ({
  height: mvs(height),
  /** How far the header has moved when it is collapsed. */
  shift: mvs(shift),
  /** How far the search block has moved within it by then. */
  searchShift: mvs(searchShift),
})

export function headerVariant(isPersonalised: boolean, withTitle: boolean, withPromotion: boolean) {
  if (isPersonalised) return variant(310, -222, withTitle && withPromotion ? 40 : 12)
  if (withTitle) return withPromotion ? variant(290, -196, 40) : variant(250, -160, 12)
  return withPromotion ? variant(370, -278, 40) : variant(360, -272, 12)
}

/** The scroll offset at which the header is collapsed. */
export const collapseDistance = (withTitle: boolean) => mvs(withTitle ? 212 : 305)

/** Where a page's first section starts, below the header with the same flags. */
export const getFlatlistTopPadding = (isPersonalised: boolean, withTitle: boolean, withPromotion: boolean) =>
  headerVariant(isPersonalised, withTitle, withPromotion).height + mvs(36)
