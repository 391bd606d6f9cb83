import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import type { FadingProps } from './fading.types'

export const Fading = ({ leavesAtOnce, ...view }: FadingProps) => (
  <Animated.View entering={FadeIn} exiting={leavesAtOnce ? undefined : FadeOut} {...view} />
)
