/*
 * Lets the next layout change ease in and out, with views fading as they come and go. Call it
 * before that change is rendered.
 */
import { LayoutAnimation } from 'react-native'
import type { LayoutAnimationSwitch } from './layoutAnimation.types'

export const layoutAnimation: LayoutAnimationSwitch = {
  easeNextLayout(durationMs) {
    const { Types, Properties } = LayoutAnimation
    LayoutAnimation.configureNext(LayoutAnimation.create(durationMs, Types.easeInEaseOut, Properties.opacity))
  },
}
