import { system } from '@/platform/device/system'
import type { HoldPinch } from './pinch.types'

const isAndroid = system.os === 'android'

/**
 * Android's lists scroll as soon as one finger has moved a little. Two fingers have to move further before a pinch
 * begins.
 */
export const holdPinch: HoldPinch = ({ numberOfTouches }, pinch) => {
  'worklet'
  if (isAndroid && numberOfTouches === 2) pinch.activate()
}
