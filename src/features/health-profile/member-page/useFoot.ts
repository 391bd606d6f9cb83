import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { FOOT_BAR_HEIGHT } from '@/features/health-profile/member-page/footBar'
import { useEdgeInset } from '@/ui/SafeArea'

export type FootPlace = {
  /** The position of the sheet's upper edge. */
  position: SharedValue<number>
  /** Whether the sheet shows a bar at its foot when it is raised. */
  hasBar: boolean
}

const LEAST_DISTANCE = 20

/** The distance from the screen's lower edge to the buttons. It keeps them clear of the system's bar. */
export const useFootDistance = () => Math.max(LEAST_DISTANCE, useEdgeInset('bottom'))

/** The place of the page's buttons: at the screen's lower edge, or on the sheet's bar when that comes up. */
export function useFoot({ position, hasBar }: FootPlace) {
  const rise = hasBar ? FOOT_BAR_HEIGHT : 0
  // The buttons follow the sheet without being drawn again.
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(Math.max(rise - position.get(), 0), rise) }],
  }))
  return { bottom: useFootDistance(), rise, rising }
}
