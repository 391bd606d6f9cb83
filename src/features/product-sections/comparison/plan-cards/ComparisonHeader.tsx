/*
 * Puts two plan cards side by side in one raised block, with the first plan on the left.
 * `isCompact` and `memberId` go to both cards, so these agree in size and patient.
 */
import { StyleSheet, View } from 'react-native'
import type { PlanPair } from '@/features/product-sections/comparison/comparisonPlans'
import { CheckupCard } from '@/features/product-sections/comparison/plan-cards/CheckupCard'
import { Colors, withOpacity } from '@/ui/kit/colors'

type ComparisonHeaderProps = PlanPair & { isCompact?: boolean; memberId?: string }

/** Two plans' cards as one block. The panel that follows reaches up under it. */
export const ComparisonHeader = ({ checkup1, checkup2, isCompact, memberId }: ComparisonHeaderProps) => (
  <View style={[styles.raised, isCompact ? styles.compact : styles.full]}>
    <CheckupCard checkup={checkup1} isLeft isCompact={isCompact} memberId={memberId} />
    <CheckupCard checkup={checkup2} isCompact={isCompact} memberId={memberId} />
  </View>
)

/**
 * `zIndex` keeps the block above the panel that slides under it. The compact width of 72% equals
 * that of the compact panel's rows; change them together.
 */
const styles = StyleSheet.create({
  raised: {
    zIndex: 1,
    flexDirection: 'row',
    backgroundColor: Colors.astonGreen140,
    boxShadow: `0px 6px 12px ${withOpacity(Colors.astonGreen180, 0.22)}`,
  },
  compact: { width: '72%', borderRadius: 10 },
  full: { borderRadius: 16 },
})
