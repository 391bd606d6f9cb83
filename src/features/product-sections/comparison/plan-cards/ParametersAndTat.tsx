/*
 * Draws the panel that follows the plan cards: one row with the number of parameters and one with
 * the report's time, each split into halves for the two plans. A local helper builds both rows
 * from an icon and a function that turns a plan into text, so the two halves can't differ in form.
 * In compact form the facts are smaller and a compare button stands below them.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import { ToggleButton } from '@/features/product-sections/card/ToggleButton'
import type { ComparisonCheckup, PlanPair } from '@/features/product-sections/comparison/comparisonPlans'
import { ReportIcon } from '@/features/product-sections/comparison/pictures/comparisonIcons'
import { Halves } from '@/features/product-sections/comparison/plan-cards/Halves'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Compare, Parameters } from '@/ui/pictures/factIcons'
import type { IconProps } from '@/ui/pictures/Sign'
import { H, pressHeight } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * `onComparisonClick` has an effect only in compact form, as the full panel has no button. Without
 * it a press does nothing.
 */
type ParametersAndTatProps = PlanPair & { isCompact?: boolean; onComparisonClick?: () => void }

/** The number of each plan's parameters, and the time of its report. */
export function ParametersAndTat({
  checkup1,
  checkup2,
  isCompact,
  onComparisonClick,
}: ParametersAndTatProps) {
  // Calls `tell` once for each plan. With counts of 72 and 1, `pluralize` is asked about each
  // number separately, so each half gets its own form of the word.
  const row = (Icon: ComponentType<IconProps>, tell: (plan: ComparisonCheckup) => string) => (
    <Halves
      left={<Fact Icon={Icon} text={tell(checkup1)} isCompact={isCompact} />}
      right={<Fact Icon={Icon} text={tell(checkup2)} isCompact={isCompact} />}
    />
  )
  return (
    <LinearGradient colors={[Colors.grey10, Colors.grey05]} style={isCompact ? styles.compact : styles.full}>
      <View style={isCompact && styles.narrow}>
        {row(
          Parameters,
          ({ data: { numberOfParameters: count } }) => `${count} ${pluralize('Parameter', count)}`,
        )}
        {row(ReportIcon, ({ data }) => data.tatInformation.tatString)}
      </View>
      {isCompact && (
        <View style={styles.narrow}>
          <ToggleButton
            active
            activeButtonText="Compare"
            ActiveButtonIcon={Compare}
            height={pressHeight(32)}
            onTogglePress={() => onComparisonClick?.()}
          />
        </View>
      )}
    </LinearGradient>
  )
}

type FactProps = { Icon: ComponentType<IconProps>; text: string; isCompact?: boolean }

/**
 * The text has `flex: 1`, so a long one wraps within its half instead of running past it.
 */
const Fact = ({ Icon, text, isCompact }: FactProps) => (
  <View style={[styles.fact, isCompact && styles.compactFact]}>
    <Icon size={isCompact ? 14 : 16} color={Colors.deepGreen100} />
    <Text style={isCompact ? styles.compactText : styles.text}>{text}</Text>
  </View>
)

/**
 * A plain object rather than a style of the sheet, because it is spread into both text styles
 * below.
 */
const text = { flex: 1, fontFamily: Fonts.manropeSemiBold }

/**
 * The negative top margin pulls the panel up under the cards, and the larger top padding brings
 * the content out again. In full form H(40) less H(26) leaves about H(14) between cards and facts;
 * in compact form H(48) less H(36) leaves about H(12). Change margin and padding together, or the
 * cards may cover the first row.
 */
const styles = StyleSheet.create({
  full: {
    marginTop: -H(26),
    paddingTop: H(40),
    paddingBottom: 14,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  compact: {
    alignSelf: 'stretch',
    gap: 12,
    marginTop: -H(36),
    paddingTop: H(48),
    paddingBottom: 20,
    borderRadius: 24,
  },
  narrow: { width: '72%', alignSelf: 'center' },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    paddingVertical: 6,
    paddingLeft: 12,
    paddingRight: 4,
  },
  compactFact: { paddingVertical: 4, paddingLeft: 8 },
  text: { ...text, fontSize: H(14) },
  compactText: { ...text, fontSize: H(9) },
})
