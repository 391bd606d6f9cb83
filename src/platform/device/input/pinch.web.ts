import type { HoldPinch } from './pinch.types'

/** In a browser, lists don't scroll before the pinch begins. */
export const holdPinch: HoldPinch = () => {
  'worklet'
}
