import { StyleSheet, View } from 'react-native'
import type { SlidingProps } from './sliding.types'

/** The browser moves the view by itself. If the script did it, the view would be drawn again for every frame. */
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
