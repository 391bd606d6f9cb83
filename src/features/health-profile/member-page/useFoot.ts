import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { FOOT_BAR_HEIGHT } from '@/features/health-profile/member-page/footBar'
import { useEdgeInset } from '@/ui/SafeArea'

export type FootPlace = {
  /** Of the sheet's upper edge. */
  position: SharedValue<number>
  /** At full height the sheet shows a bar at its foot. */
  hasBar: boolean
}

const LEAST_DISTANCE = 20

/** From the screen's lower edge to what stands there, clear of the system's bar. */
export const useFootDistance = () => Math.max(LEAST_DISTANCE, useEdgeInset('bottom'))

/** Where the page's buttons stand: at the screen's lower edge, or on the sheet's bar as soon as it comes up to them. */
export function useFoot({ position, hasBar }: FootPlace) {
  const rise = hasBar ? FOOT_BAR_HEIGHT : 0
  // They follow the sheet without being drawn anew.
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(Math.max(rise - position.get(), 0), rise) }],
  }))
  return { bottom: useFootDistance(), rise, rising }
}
