import { system } from '@/platform/device/system'

/** With a heading it is higher. */
export const handleHeight = (isEmpty: boolean) => (isEmpty ? 20 : 50)

/** What stays free above the sheet beside the header, in points. */
const FREE = system.os === 'ios' ? 200 : 140

/** The sheet rests below the whole header, or covers it. */
export function sheetHeights(windowHeight: number, headerHeight: number, isEmpty: boolean): [number, string] {
  // What the handle lacks, the content gets.
  const inSight = windowHeight - FREE - headerHeight + (isEmpty ? 50 : 20)
  return [Math.round(Math.max(inSight, 0)) + handleHeight(isEmpty), '100%']
}
