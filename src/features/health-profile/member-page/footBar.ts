import { system } from '@/platform/device/system'

/** Of the sheet's bar of sections or filters, without the system's own below it. */
export const FOOT_BAR_HEIGHT = system.os === 'ios' ? 78 : 70
