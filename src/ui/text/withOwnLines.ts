import { system } from '@/platform/device/system'

/** Whether a text for a usual phone needs no more lines on this one. */
export const areLinesLongEnough = system.windowSize().width >= 360 && system.fontScale <= 1

/** A text with line breaks for a usual phone. On a narrow phone, or with large letters, the line breaks are removed. */
export const withOwnLines = (text: string) => (areLinesLongEnough ? text : text.replaceAll(/ ?\n/g, ' '))
