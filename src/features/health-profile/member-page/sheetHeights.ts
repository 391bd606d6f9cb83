import { system } from '@/platform/device/system'

/** The handle is higher if it has a heading. */
export const handleHeight = (isEmpty: boolean) => (isEmpty ? 20 : 50)

/** The free points above the resting sheet, besides the header. */
const FREE = system.os === 'ios' ? 130 : 70

export type Notice = keyof typeof NOTICE_HEIGHTS

type Page = {
  windowHeight: number
  headerHeight: number
  /**
   * The room that is taken: at the top by the system's bar, at the bottom by the system's bar and the page's buttons.
   */
  taken: { top: number; bottom: number }
  /** The notice in place of the values, if there are none. */
  notice?: Notice
}

/** The heights include the sheet's handle. */
const NOTICE_HEIGHTS = { failure: 138, invitation: 226 }
/** The lowest part of a notice has no text. */
const NOTICE_MARGIN = 32
/** The height includes the sheet's handle. */
const SEARCH_FIELD_HEIGHT = 120

/** The tabs in the header. A short phone needs the room for the sheet below. */
export const tabCardsOn = (windowHeight: number) =>
  windowHeight < 700 ? { isLow: true, top: 10, height: 64 } : { isLow: false, top: 20, height: 128 }

/** The sheet's two heights: it rests below the whole header, or rises over the header. */
export function sheetHeights(page: Page): [number, number | string] {
  const height = page.windowHeight - FREE - page.headerHeight
  // On a small phone, the sheet comes closer to the header.
  const least = Math.min(neededFor(page), roomBelowHeader(page))
  const tooMuch = page.notice ? 0 : overCutValue(height - page.taken.bottom)
  const top = raisedTop(page)
  return [Math.round(Math.max(height - tooMuch, least, 0)), top > 0 ? roomOf(page) - top : '100%']
}

/** Where the raised sheet begins. For a notice it covers only the tabs, since the name above them tells whose page it is. */
export function raisedTop(page: Page): number {
  if (!isNoticeHidden(page)) return 0
  const tabs = tabCardsOn(page.windowHeight)
  // In large text, "Update Profile" reaches down to the tabs' margin.
  const aboveTabs = page.headerHeight - tabs.top - tabs.height + 4
  return Math.max(0, Math.min(aboveTabs, roomOf(page) - neededFor(page) + NOTICE_MARGIN))
}

/** The notice doesn't fit below the header, so the sheet has to rise for it. */
export const isNoticeHidden = (page: Page) =>
  page.notice !== undefined && roomBelowHeader(page) < neededFor(page) - NOTICE_MARGIN

const roomOf = ({ windowHeight, taken }: Page) => windowHeight - taken.top
const roomBelowHeader = (page: Page) => roomOf(page) - page.headerHeight

const neededFor = ({ notice, taken }: Page) =>
  (notice ? NOTICE_HEIGHTS[notice] : SEARCH_FIELD_HEIGHT) + taken.bottom

/** The distance from the sheet's upper edge to the first card, and from each card to the next. */
const CARDS = { from: 161, step: 161 }
/** The place of the value in its card. */
const VALUE = { top: 34, bottom: 66 }

/** The sheet has to rest this much lower. Otherwise the page's foot would cut a value in two. */
function overCutValue(inSight: number): number {
  const ofLastCard = (inSight - CARDS.from) % CARDS.step
  return ofLastCard > VALUE.top && ofLastCard < VALUE.bottom ? ofLastCard - VALUE.top : 0
}
