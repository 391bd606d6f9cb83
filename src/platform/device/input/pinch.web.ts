import type { HoldPinch } from './pinch.types'

/** In a browser no list is quicker. */
export const holdPinch: HoldPinch = () => {
  'worklet'
}
