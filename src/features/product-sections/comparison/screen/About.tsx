/*
 * Shows the two plans' descriptions next to each other in one box under a common heading. Each
 * half is a single paragraph that may begin with what else the plan includes.
 */
import { StyleSheet, View, type TextStyle } from 'react-native'
import type { ComparisonCheckup, PlanPair } from '@/features/product-sections/comparison/comparisonPlans'
import { Halves } from '@/features/product-sections/comparison/plan-cards/Halves'
import { boxStyles } from '@/features/product-sections/comparison/screen/boxStyles'
import { Text } from '@/ui/text/Text'

export const About = ({ checkup1, checkup2 }: PlanPair) => (
  <View style={[boxStyles.box, boxStyles.head]}>
    <Text role="heading" style={boxStyles.title}>
      About
    </Text>
    <Halves
      left={<Summary plan={checkup1} inclusionStyle={boxStyles.plain} style={boxStyles.strong} />}
      right={<Summary plan={checkup2} inclusionStyle={boxStyles.strong} style={boxStyles.plain} />}
      halfStyle={styles.half}
    />
  </View>
)

type SummaryProps = { plan: ComparisonCheckup; inclusionStyle: TextStyle; style: TextStyle }

/**
 * The inner Text is nested, so it flows on in the same paragraph and only overrides the style: "A"
 * and "B" read as "A + B". An empty or missing description gives way to the fallback text.
 */
const Summary = ({ plan, inclusionStyle, style }: SummaryProps) => (
  <Text style={style}>
    {plan.inclusiveOf ? <Text style={inclusionStyle}>{plan.inclusiveOf} + </Text> : null}
    {plan.description || 'No description available'}
  </Text>
)

const styles = StyleSheet.create({ half: { paddingHorizontal: 12 } })
