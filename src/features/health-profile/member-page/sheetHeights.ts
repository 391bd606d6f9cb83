import { system } from '@/platform/device/system'

/** With a heading it is higher. */
export const handleHeight = (isEmpty: boolean) => (isEmpty ? 20 : 50)

/** Points above the resting sheet that the header does not fill. */
const FREE = system.os === 'ios' ? 130 : 70

export type Notice = keyof typeof NOTICE_HEIGHTS

type Page = {
  windowHeight: number
  headerHeight: number
  /** By the system's bar at the top; at the bottom by that and by the page's buttons. */
  taken: { top: number; bottom: number }
  /** What stands in place of the values when there are none. */
  notice?: Notice
}

/** With the handle of the sheet. */
const NOTICE_HEIGHTS = { failure: 138, invitation: 226 }
/** At the foot of a notice, where there is nothing to read. */
const NOTICE_MARGIN = 32
/** With the handle of the sheet. */
const SEARCH_FIELD_HEIGHT = 120

/** The tabs in the header. A short phone needs the height for what lies below. */
export const tabCardsOn = (windowHeight: number) =>
  windowHeight < 700 ? { isLow: true, top: 10, height: 64 } : { isLow: false, top: 20, height: 128 }

/** The sheet rests below the whole header, or is raised over it. */
export function sheetHeights(page: Page): [number, number | string] {
  const height = page.windowHeight - FREE - page.headerHeight
  // On a small phone it comes closer to the header.
  const least = Math.min(neededFor(page), roomBelowHeader(page))
  const tooMuch = page.notice ? 0 : overCutValue(height - page.taken.bottom)
  const top = raisedTop(page)
  return [Math.round(Math.max(height - tooMuch, least, 0)), top > 0 ? roomOf(page) - top : '100%']
}

/** Where the raised sheet begins. For a notice it only covers the tabs: what stands above them tells whose page it is. */
export function raisedTop(page: Page): number {
  if (!isNoticeHidden(page)) return 0
  const tabs = tabCardsOn(page.windowHeight)
  // In large text, "Update Profile" reaches down to the tabs' margin.
  const aboveTabs = page.headerHeight - tabs.top - tabs.height + 4
  return Math.max(0, Math.min(aboveTabs, roomOf(page) - neededFor(page) + NOTICE_MARGIN))
}

/** Below the header there is no room for the notice: the sheet has to be raised for it. */
export const isNoticeHidden = (page: Page) =>
  page.notice !== undefined && roomBelowHeader(page) < neededFor(page) - NOTICE_MARGIN

const roomOf = ({ windowHeight, taken }: Page) => windowHeight - taken.top
const roomBelowHeader = (page: Page) => roomOf(page) - page.headerHeight

const neededFor = ({ notice, taken }: Page) =>
  (notice ? NOTICE_HEIGHTS[notice] : SEARCH_FIELD_HEIGHT) + taken.bottom

/** From the sheet's upper edge to the first card, and from one card to the next. */
const CARDS = { from: 161, step: 161 }
/** Where a value stands in its card. */
const VALUE = { top: 34, bottom: 66 }

/** How much lower the sheet has to rest for the page's foot to cut no value in two. */
function overCutValue(inSight: number): number {
  const ofLastCard = (inSight - CARDS.from) % CARDS.step
  return ofLastCard > VALUE.top && ofLastCard < VALUE.bottom ? ofLastCard - VALUE.top : 0
}
