/*
 * Draws one plan as a pressable row: a round tick, then the name, the price with the number of
 * parameters, and one line on what the plan covers, with a dashed line below. The row keeps no
 * state. The caller says through `isSelected` whether it is ticked and learns of a press through
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import type { ComparisonCheckup } from '@/features/product-sections/comparison/comparisonPlans'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { CheckBox } from '@/ui/inputs/CheckBox'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RoundCheckOff, RoundCheckOn } from '@/ui/pictures/checks'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PlanRowProps = { plan: ComparisonCheckup; isSelected: boolean; onPress: () => void }

/**
 * Both icons and the box around them share this size, so the text beside them doesn't shift when
 * the tick changes.
 */
const TICK_SIZE = H(24)

/** A ticked row doesn't react: a plan can be replaced, but not removed. */
export function PlanRow({ plan, isSelected, onPress }: PlanRowProps) {
  const { consumerPrice, numberOfParameters } = plan.data
  // Handed to the checkbox through `label`, which takes a function. With `inclusiveOf` "A" and
  // `description` "B" the last line reads "A + B"; without `inclusiveOf` it is just "B", cut off
  // after one line.
  const lines = (
    <View style={styles.lines}>
      <Text style={styles.name}>{plan.name}</Text>
      <Text style={styles.facts}>
        ₹ {consumerPrice} • {numberOfParameters} {pluralize('Parameter', numberOfParameters)}
      </Text>
      <Text numberOfLines={1} style={styles.about}>
        {plan.inclusiveOf ? `${plan.inclusiveOf} + ` : ''}
        {plan.description}
      </Text>
    </View>
  )
  return (
    <View>
      <CheckBox
        isSelected={isSelected}
        onPress={onPress}
        buttonProps={{ disabled: isSelected }}
        selectedIcon={<RoundCheckOn size={TICK_SIZE} />}
        defaultIcon={<RoundCheckOff size={TICK_SIZE} />}
        iconStyles={styles.tick}
        label={() => lines}
        style={styles.row}
      />
      <DashedDivider dashSize={5} dashGap={5} thickness={1} color={Colors.grey20} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexBasis: 'auto', alignItems: 'flex-start', gap: H(10), paddingVertical: H(14) },
  tick: { width: TICK_SIZE, height: TICK_SIZE },
  lines: { flex: 1, gap: 3 },
  name: { fontFamily: Fonts.manropeBold, fontSize: H(15), lineHeight: H(22), color: Colors.grey140 },
  facts: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.deepGreen100 },
  about: { fontFamily: Fonts.manropeMedium, fontSize: H(12), color: Colors.grey80 },
})
