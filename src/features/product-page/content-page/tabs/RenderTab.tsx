/*
 * Draws a single tab's label in its active or resting look. It holds no state and handles no
 * presses: whoever renders it decides which tab is active.
 */
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export function RenderTab({ title, isActive }: { title: string; isActive: boolean }) {
  return (
    <Animated.View style={[styles.tab, isActive && styles.activeTab, TRANSITION]}>
      <Text style={[styles.title, isActive && styles.activeTitle]}>{title}</Text>
    </Animated.View>
  )
}

/**
 * This covers just the background, which fades for 300 ms. The title's colour and font belong to
 * the inner text, so they switch at once.
 */
const TRANSITION = { transitionProperty: 'backgroundColor', transitionDuration: 300 } as const

const styles = StyleSheet.create({
  tab: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: H(14),
    borderRadius: H(10),
    backgroundColor: withOpacity(Colors.grey10, 0.5),
  },
  activeTab: { backgroundColor: Colors.green140 },
  title: { fontFamily: Fonts.manropeMedium, fontSize: H(14), color: Colors.grey80 },
  activeTitle: { fontFamily: Fonts.manropeBold, color: Colors.white },
})
