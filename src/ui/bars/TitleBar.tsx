import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { DRAWING_GROWTH } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

type TitleBarProps = {
  title: string
  isCentred?: boolean
  onPressBack: () => void
  /** Stands opposite the back button, and is as wide. */
  action?: ReactNode
  ground?: string
  /** The colour of the title and the back button. */
  ink?: string
}

/** The way back and the title above a page: the bar for a new screen. A form has its own, from `FormScreen`. */
export const TitleBar = ({
  title,
  isCentred = false,
  onPressBack,
  action,
  ground = Colors.white,
  ink = Colors.grey100,
}: TitleBarProps) => (
  <View style={[styles.bar, { paddingTop: useEdgeInset('top') + PADDING, backgroundColor: ground }]}>
    <BasePressable accessibilityLabel="Back" hitSlop={8} onPress={onPressBack} customStyle={styles.back}>
      <ChevronLeft size={SIGN} color={ink} />
    </BasePressable>
    <Heading
      style={[styles.title, isCentred && styles.centred, !!action && styles.besideAction, { color: ink }]}
    >
      {title}
    </Heading>
    {action}
  </View>
)

const PADDING = 12
const SIGN = 30
const BACK = SIGN * DRAWING_GROWTH

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: PADDING,
    paddingHorizontal: 12,
  },
  back: { width: BACK, height: BACK },
  title: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 24 },
  // Leaves as much room on the right as there is on the left.
  centred: { marginRight: BACK + 8, textAlign: 'center' },
  besideAction: { marginRight: 0 },
})
