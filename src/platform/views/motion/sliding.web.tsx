import { StyleSheet, View } from 'react-native'
import type { SlidingProps } from './sliding.types'

/** The browser moves it by itself: from the script it would be drawn anew in every frame. */
export const Sliding = ({ to, style, children }: SlidingProps) => (
  <View style={[style, styles.sliding, { transform: [{ translateX: to }] }]}>{children}</View>
)

/** Like the phones' spring it goes a little too far. */
const slide: object = {
  transitionProperty: 'transform',
  transitionDuration: '400ms',
  transitionTimingFunction: 'cubic-bezier(0.3, 1.2, 0.5, 1)',
}

const styles = StyleSheet.create({ sliding: slide })
