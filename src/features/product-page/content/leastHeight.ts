import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { ITEM_GAP } from '@/features/product-page/content/contentLayout'
import { ms, mvs } from '@/ui/scale'

/** No line of a section's text holds more letters. */
const LONGEST_LINE = 50

const linesOf = (text = '') => Math.ceil(text.length / LONGEST_LINE)

/** What an item takes at the very least, known without drawing it. */
function leastHeight(item: ContentPrimitive): number {
  switch (item.key) {
    case 'heading1':
    case 'heading2':
      return ms(28) * linesOf(item.text)
    case 'paragraph':
      return ms(22) * linesOf(item.text)
    case 'list':
      return (item.items ?? []).reduce((height, entry) => height + leastHeight(entry) + ms(6), 0)
    case 'table':
      return ms(38) * (item.rows?.length ?? 0)
    case 'expandable-info-set':
    case 'faqs':
      return ms(60) * (item.items?.length ?? 0)
    case 'image':
      return item.src ? mvs(124) : 0
    default:
      return 0
  }
}

/** How many of the items, from the first one on, are sure to fill a box of this height. */
export function countThatFills(items: ContentPrimitive[], height: number) {
  let filled = 0
  const last = items.findIndex(item => (filled += leastHeight(item) + ITEM_GAP) >= height)
  return last < 0 ? items.length : last + 1
}
