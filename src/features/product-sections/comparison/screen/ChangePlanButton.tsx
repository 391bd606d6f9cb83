/*
 * Draws the pill that lets the user change the compared plans and decides how it is placed.
 * `isCramped` settles three things together: the style, the offset from the bottom and whether the
 * layout is measured.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { useCartBarHeight } from '@/features/cart/bar/CartBarSpace'
import { EditIcon } from '@/features/product-sections/comparison/pictures/comparisonIcons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { H, isCramped, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * Floats over the comparison, clear of the cart's bar. On a cramped screen it would cover the plans' buttons, so there
 * it stands above them.
 */
export function ChangePlanButton({ memberId, onPress }: { memberId?: string; onPress: () => void }) {
  // Uses this patient's cart bar, so the button moves when that bar's height changes. With a
  // height of 60 it floats at 60 + V(32).
  const bottom = useCartBarHeight({ memberId }) + V(32)
  // Hooks must run on every render, so this one is called on a cramped screen too, with 0; there
  // `onLayout` stays unset and nothing is measured.
  const measure = useMeasuredBar(isCramped ? 0 : bottom)
  return (
    <BasePressable
      onPress={onPress}
      onLayout={isCramped ? undefined : measure}
      customStyle={[styles.button, isCramped ? styles.inPage : [styles.floating, { bottom }]]}
    >
      <LinearGradient colors={[Colors.grey80, Colors.grey140]} style={styles.pill}>
        <Text style={styles.label}>Change Plan</Text>
        <EditIcon size={H(16)} color={Colors.white} />
      </LinearGradient>
    </BasePressable>
  )
}

/**
 * `button` repeats the pill's radius so that the shadow follows the same outline. The radius of 22
 * is half the minimum height of 44, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  floating: { position: 'absolute' },
  inPage: { marginBottom: 18 },
  button: {
    alignSelf: 'center',
    borderRadius: 22,
    boxShadow: `0px 4px 12px ${withOpacity(Colors.black, 0.25)}`,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 22,
    borderRadius: 22,
  },
  label: { fontFamily: Fonts.manropeBold, fontSize: H(14), color: Colors.white },
})
