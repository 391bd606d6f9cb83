import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Position } from '@/platform/device/geolocation.types'

/** A centre, and how many degrees around it are in sight at least. */
export type Region = Position & { latitudeDelta: number; longitudeDelta: number }

export type MapHandle = {
  /** May be called before the map is ready. While a finger moves the map, nothing happens. */
  animateToRegion(region: Region): void
}

/**
 * A street map with the user's dot. The region's centre is always the middle of the view, and zooming keeps it there:
 * a pin laid over the middle marks it. A build without a key for the map shows a plain ground.
 */
export type MapViewProps = {
  ref?: Ref<MapHandle>
  style?: StyleProp<ViewStyle>
  /** Later values have no effect: use the handle to move the map. */
  initialRegion: Region
  /** The customer has begun to drag or zoom. Told once; `onRegionChangeComplete` follows when the map rests. */
  onGestureStart?: () => void
  /** `isGesture` is false after the map's own moves, also after one that took over from a gesture. */
  onRegionChangeComplete?: (region: Region, details: { isGesture: boolean }) => void
  onTouchStart?: () => void
  /** Called also if the system cancelled the touch. The map may glide on. */
  onTouchEnd?: () => void
}
