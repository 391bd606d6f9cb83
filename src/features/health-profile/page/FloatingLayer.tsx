import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated'
import { useIsRaised } from '@/features/health-profile/page/useIsRaised'
import { system } from '@/platform/device/system'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'

type FloatingLayerProps = {
  /** Of the sheet's upper edge. */
  position: SharedValue<number>
  /** At full height the sheet shows a bar at its foot, which the buttons leave free. */
  hasBar: boolean
  /** Over the tutorial's backdrop or under it. */
  isOnTop?: boolean
  /** The switch of the sample fits below it. */
  isAboveSwitch?: boolean
  children: ReactNode
}

const BAR_HEIGHT = system.os === 'ios' ? 78 : 70
/** The last points of the sheet's way up, in which the buttons rise. */
const RISE_WITHIN = 100

/** Buttons over the page's lower edge. They follow the sheet without being drawn anew. */
export function FloatingLayer(props: FloatingLayerProps) {
  const { position, hasBar, isOnTop = false, isAboveSwitch = false, children } = props
  const offset = hasBar ? BAR_HEIGHT : 0
  const rising = useAnimatedStyle(() => ({
    transform: [
      { translateY: -interpolate(position.get(), [0, RISE_WITHIN], [offset, 0], Extrapolation.CLAMP) },
    ],
  }))
  const bottom = useEdgeInset('bottom') + (isAboveSwitch ? 80 : 20)
  const measureBar = useMeasuredBar(bottom + (useIsRaised(position) ? offset : 0))
  return (
    <Animated.View
      onLayout={measureBar}
      pointerEvents="box-none"
      style={[styles.layer, { bottom, zIndex: isOnTop ? 1_000 : 800 }, rising]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 20,
    right: 20,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
})
