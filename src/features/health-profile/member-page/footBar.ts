import { system } from '@/platform/device/system'

/** The height of the sheet's bar with sections or filters, without the system's bar below. */
export const FOOT_BAR_HEIGHT = system.os === 'ios' ? 78 : 70
