/*
 * Draws the box above the pickers, and a shimmer that holds its place during loading. Both use the
 * same box style, whose minimum height is worked out once from the device's font scale when the
 * module loads.
 */
import { StyleSheet, View } from 'react-native'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/**
 * `title` is used for a single collection only; several replace it with their count.
 */
type SlotsTitleProps = { title?: string; noOfCollections: number; onSeeWhy: () => void }

/** The box above the pickers: the page's question, or how many collections the order needs. */
export function SlotsTitle({ title, noOfCollections, onSeeWhy }: SlotsTitleProps) {
  const isMultiple = noOfCollections > 1
  // One collection without a title leaves nothing to say, so no empty box is drawn.
  if (!isMultiple && !title) return null
  return (
    <View style={[styles.box, styles.filled]}>
      <Heading style={styles.title}>{isMultiple ? `${noOfCollections} Collections Required` : title}</Heading>
      {isMultiple && (
        <BasePressable hitSlop={12} onPress={onSeeWhy}>
          <Text style={styles.link}>See Why?</Text>
        </BasePressable>
      )}
    </View>
  )
}

export const SlotsTitlePlaceholder = () => <Shimmer style={styles.box} />

/**
 * The height below and the title's style share this line height and the padding, so a change to
 * either keeps them in step.
 */
const LINE = H(20)
/**
 * Counted twice in the height, for top and bottom. Taking the sizes unscaled, a font scale of 1.5
 * gives 2 × (20 × 1.5 + 8) = 76, which exceeds 56 and wins.
 */
const PADDING = V(8)
/** Larger text takes two lines on most phones. The place-holder is as high as the title. */
const HEIGHT = Math.max(V(56), system.fontScale > 1 ? 2 * (LINE * system.fontScale + PADDING) : 0)

/**
 * A minimum and not a fixed height, so a title that needs more lines can still stretch the box.
 */
const styles = StyleSheet.create({
  box: { minHeight: HEIGHT, marginHorizontal: H(16), marginVertical: V(16), borderRadius: H(14) },
  filled: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    paddingHorizontal: H(16),
    paddingVertical: PADDING,
    backgroundColor: Colors.orange10,
  },
  title: { flex: 1, fontSize: H(14), lineHeight: LINE },
  link: {
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(12),
    color: Colors.deepGreen100,
    textDecorationLine: 'underline',
  },
})
