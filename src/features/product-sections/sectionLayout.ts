import { system } from '@/platform/device/system'
import { H } from '@/ui/scale'

export const PAGE_WIDTH = system.windowSize().width

/** Between the page's edge and a section's titles, cards and pictures. */
export const SIDE_MARGIN = H(28)

export const CONTENT_WIDTH = PAGE_WIDTH - 2 * SIDE_MARGIN

/** Enlarges boxes of a fixed size with the customer's text size. */
export const TEXT_GROWTH = Math.max(1, system.fontScale)

/** Large text makes a product card this much higher, at most. */
export const CARD_GROWTH = H(160) * (TEXT_GROWTH - 1)
