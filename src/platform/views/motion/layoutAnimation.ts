import { LayoutAnimation } from 'react-native'
import type { LayoutAnimationSwitch } from './layoutAnimation.types'

export const layoutAnimation: LayoutAnimationSwitch = {
  easeNextLayout(durationMs) {
    const { easeInEaseOut: type } = LayoutAnimation.Types
    // Views that disappear go at once.
    LayoutAnimation.configureNext({
      duration: durationMs,
      create: { type, property: LayoutAnimation.Properties.opacity },
      update: { type },
    })
  },
}
