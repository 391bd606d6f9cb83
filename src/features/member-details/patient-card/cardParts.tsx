import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'

export const TICK_SIZE = H(28)
export const AVATAR_SIZE = H(38)

export const Separator = () => <View style={styles.separator} />

export const cardStyles = StyleSheet.create({
  // Room on both sides, so that a card that is scrolled to the top keeps clear of the bar.
  row: { paddingHorizontal: H(16), paddingVertical: V(8) },
  card: {
    paddingHorizontal: H(14),
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: H(14),
    backgroundColor: Colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: H(12), paddingVertical: V(12) },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
})

const styles = StyleSheet.create({
  separator: { height: 1, backgroundColor: Colors.grey10 },
})
