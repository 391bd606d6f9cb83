import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { useFoot, type FootPlace } from '@/features/health-profile/member-page/useFoot'

type FloatingLayerProps = FootPlace & {
  /** Whether the layer lies above the tutorial's dark ground or below it. */
  isOnTop?: boolean
  /** Leaves room below for the switch of the sample. */
  isAboveSwitch?: boolean
  children: ReactNode
}

/** Buttons at the page's foot. */
export function FloatingLayer({
  isOnTop = false,
  isAboveSwitch = false,
  children,
  ...place
}: FloatingLayerProps) {
  const { bottom, rising } = useFoot(place)
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        styles.layer,
        { bottom: bottom + (isAboveSwitch ? SWITCH_ROOM : 0), zIndex: isOnTop ? 1_000 : 800 },
        rising,
      ]}
    >
      {children}
    </Animated.View>
  )
}

const SWITCH_ROOM = 60
const BUTTON_ROOM = 64

/** The height of the ground behind the buttons. */
export const groundFor = ({ hasActions, hasSwitch }: { hasActions: boolean; hasSwitch: boolean }) =>
  hasSwitch && hasActions ? SWITCH_ROOM + BUTTON_ROOM : BUTTON_ROOM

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
