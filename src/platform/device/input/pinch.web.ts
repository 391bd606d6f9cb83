import type { HoldPinch } from './pinch.types'

/** In a browser nothing is quicker. */
export const holdPinch: HoldPinch = () => {
  'worklet'
}
