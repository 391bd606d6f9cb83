import { system } from '@/platform/device/system'
import type { HoldPinch } from './pinch.types'

const isAndroid = system.os === 'android'

/** Android's lists scroll as soon as one finger has moved a little; two have to move apart further than that. */
export const holdPinch: HoldPinch = ({ numberOfTouches }, pinch) => {
  'worklet'
  if (isAndroid && numberOfTouches === 2) pinch.activate()
}
