/*
 * Draws one match of the address search as a pressable row with a sign, a title and a description.
 * The press handler and other pressable props come from the caller and are handed on.
 */
import { StyleSheet, View } from 'react-native'
import type { Prediction } from '@/features/address/places/placeRecords'
import { PLACE_SIGN_SIZE, PlaceSign } from '@/features/address/PlaceSign'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SelectAddressSearchItemProps = BasePressableProps & { item: Prediction; index: number }

export function SelectAddressSearchItem({ item, index, ...row }: SelectAddressSearchItemProps) {
  // Each row but the first brings the line above it, so rows 0, 1 and 2 draw two lines. A match
  // without terms leaves the title empty and still shows its description.
  return (
    <>
      {index !== 0 && <DotedLineSeperator />}
      <BasePressable {...row} customStyle={styles.row}>
        <PlaceSign />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {item.terms?.[0]?.value}
          </Text>
          <Text numberOfLines={1} style={styles.description}>
            {item.description}
          </Text>
        </View>
      </BasePressable>
    </>
  )
}

const DotedLineSeperator = () => (
  <View testID="dotted-line" style={styles.line}>
    <DashedDivider dashSize={5} dashGap={4} thickness={1} color={Colors.grey20} />
  </View>
)

/**
 * Used by the row and by the line's left margin, which adds up the row's padding, the sign and
 * this gap. The line so begins where the texts begin.
 */
const GAP = H(12)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    paddingHorizontal: H(16),
    paddingVertical: 12,
  },
  texts: { flex: 1, gap: 2 },
  title: { color: Colors.grey100, fontFamily: Fonts.manropeBold, fontSize: H(14) },
  description: { color: Colors.slate, fontFamily: Fonts.manropeMedium, fontSize: H(12) },
  line: { marginLeft: H(16) + PLACE_SIGN_SIZE + GAP, marginRight: H(16) },
})
