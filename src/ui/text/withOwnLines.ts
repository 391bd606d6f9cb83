import { system } from '@/platform/device/system'

/** A text that is made for a usual phone takes no more lines on this one. */
export const areLinesLongEnough = system.windowSize().width >= 360 && system.fontScale <= 1

/** A text with line breaks for a usual phone. On a narrow one, or in large letters, it breaks where it must. */
export const withOwnLines = (text: string) => (areLinesLongEnough ? text : text.replaceAll(/ ?\n/g, ' '))
