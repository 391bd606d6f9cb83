import type { OnWheelZoom } from './wheel.types'

// Phones have no wheel.
export const onWheelZoom: OnWheelZoom = () => () => undefined
