import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { ITEM_GAP } from '@/features/product-page/content/contentLayout'
import { H, V } from '@/ui/scale'

/** The most letters that a line holds on average. */
const LETTERS_A_LINE = 44
/** Fewer in a list, beside its marks and margins. */
const LETTERS_A_LINE_IN_LIST = 36

/** The least height that an item can have, known without drawing it. */
function leastHeight(item: ContentPrimitive, lettersALine = LETTERS_A_LINE): number {
  const linesOf = (text = '') => Math.ceil(text.length / lettersALine)
  switch (item.key) {
    case 'heading1':
    case 'heading2':
      return Math.max(H(28) * linesOf(item.text), item.variant && item.variant !== 'default' ? H(66) : 0)
    case 'paragraph':
      return H(22) * linesOf(item.text)
    case 'list':
      return (item.items ?? []).reduce(
        (height, entry) => height + leastHeight(entry, LETTERS_A_LINE_IN_LIST) + H(6),
        0,
      )
    case 'table':
      return H(38) * (item.rows?.length ?? 0)
    case 'expandable-info-set':
    case 'faqs':
      return H(60) * (item.items?.length ?? 0)
    case 'image':
      return item.src ? V(124) : 0
    default:
      return 0
  }
}

/** The number of items, from the first one on, that surely fill a box of this height. */
export function countThatFills(items: ContentPrimitive[], height: number) {
  let filled = 0
  const last = items.findIndex(item => (filled += leastHeight(item) + ITEM_GAP) >= height)
  return last < 0 ? items.length : last + 1
}
