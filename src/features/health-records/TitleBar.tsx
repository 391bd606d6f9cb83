import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { Heading } from '@/ui/text/Heading'

type TitleBarProps = { title: string; isCentred?: boolean; onPressBack: () => void }

/** The white row above a list of records. */
export const TitleBar = ({ title, isCentred = false, onPressBack }: TitleBarProps) => (
  <View style={[styles.bar, { paddingTop: useEdgeInset('top') + PADDING }]}>
    <BasePressable accessibilityLabel="Back" hitSlop={8} onPress={onPressBack} customStyle={styles.back}>
      <ChevronLeft size={BACK} />
    </BasePressable>
    <Heading style={[styles.title, isCentred && styles.centred]}>{title}</Heading>
  </View>
)

const PADDING = 12
const BACK = 30

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: PADDING,
    paddingHorizontal: 12,
    backgroundColor: Colors.white,
  },
  back: { width: BACK, height: BACK },
  title: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 24 },
  // As far from the right edge as from the left one.
  centred: { marginRight: BACK + 8, textAlign: 'center' },
})
