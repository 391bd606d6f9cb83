import type { Metrics } from 'react-native-safe-area-context'
import { system } from '@/platform/device/system'

/** A notch, should the browser have one, is found right after. */
export const startMetrics: Metrics = {
  frame: { x: 0, y: 0, ...system.windowSize() },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
