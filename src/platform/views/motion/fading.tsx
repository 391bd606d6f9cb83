import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import type { FadingProps } from './fading.types'

export const Fading = (props: FadingProps) => <Animated.View entering={FadeIn} exiting={FadeOut} {...props} />
