import { system } from '@/platform/device/system'

/** With a heading it is higher. */
export const handleHeight = (isEmpty: boolean) => (isEmpty ? 20 : 50)

/** What stays free above the sheet beside the header, in points. */
const FREE = system.os === 'ios' ? 130 : 70

type Page = {
  windowHeight: number
  headerHeight: number
  /** By the system's bar at the top; at the bottom by that and by the page's buttons. */
  taken: { top: number; bottom: number }
  /** There are no values, but an invitation or a failure to read. */
  hasNotice: boolean
}

/** The sheet rests below the whole header, or covers it. */
export function sheetHeights(page: Page): [number, string] {
  const height = page.windowHeight - FREE - page.headerHeight
  // On a small phone it comes closer to the header.
  const least = Math.min(neededFor(page), roomBelowHeader(page))
  return [Math.round(Math.max(height - overCutValue(height - page.taken.bottom), least, 0)), '100%']
}

/** Below the header there is no room for the notice: the sheet has to be raised for it. */
export const isNoticeHidden = (page: Page) => page.hasNotice && roomBelowHeader(page) < neededFor(page)

const roomBelowHeader = ({ windowHeight, headerHeight, taken }: Page) =>
  windowHeight - taken.top - headerHeight

/** The handle with the notice, or with the field to search. */
const neededFor = ({ hasNotice, taken }: Page) => (hasNotice ? 130 : 120) + taken.bottom

/** From the sheet's upper edge to the first card, and from one card to the next. */
const CARDS = { from: 161, step: 161 }
/** In a card. */
const VALUE = { top: 34, bottom: 66 }

/** So much lower the sheet shows no value that the page's foot would cut in two. */
function overCutValue(inSight: number): number {
  const ofLastCard = (inSight - CARDS.from) % CARDS.step
  return ofLastCard > VALUE.top && ofLastCard < VALUE.bottom ? ofLastCard - VALUE.top : 0
}
