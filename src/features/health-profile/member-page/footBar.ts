import { system } from '@/platform/device/system'

/** Of the bar at the foot of the page's sheet, without what the system needs below it. */
export const FOOT_BAR_HEIGHT = system.os === 'ios' ? 78 : 70
