import { system } from '@/platform/device/system'
import { ms } from '@/ui/scale'

export const PAGE_WIDTH = system.windowSize().width

/** Between the page's edge and a section's titles, cards and pictures. */
export const SIDE_MARGIN = ms(28)

export const CONTENT_WIDTH = PAGE_WIDTH - 2 * SIDE_MARGIN
