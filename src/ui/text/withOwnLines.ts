import { system } from '@/platform/device/system'

const areLinesLongEnough = system.windowSize().width >= 360 && system.fontScale <= 1

/** A text with line breaks for a usual phone. On a narrow one, or in large letters, it breaks where it must. */
export const withOwnLines = (text: string) => (areLinesLongEnough ? text : text.replaceAll(/ ?\n/g, ' '))
