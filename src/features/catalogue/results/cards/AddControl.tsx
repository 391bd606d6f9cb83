/*
 * Draws the button that adds a product to the cart or takes it out again. Whether it reads "Added"
 * comes from the cart, looked up by type, id and member; the change itself is left to `onPress`,
 * so the look follows the cart and not the tap.
 */
import { StyleSheet } from 'react-native'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useIsInCart } from '@/features/cart/useIsInCart'
import { ACTION_GREEN } from '@/features/catalogue/results/cards/cardStyles'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useFirstTapOnly } from '@/ui/buttons/useFirstTapOnly'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type AddControlProps = {
  type: ProductType
  cartId: string
  name: string
  memberId?: string
  onPress: () => void
}

/**
 * Widens the area that takes a touch beyond the border: a button 34 high reacts over 17 + 34 + 12
 * = 63.
 */
const TOUCH_AREA = { top: 17, right: 17, bottom: 12, left: 12 }

/** Reads the cart itself, so that a change there redraws no other part of the list. */
export function AddControl({ type, cartId, name, memberId, onPress }: AddControlProps) {
  const isSelected = useIsInCart(type, cartId, memberId)
  // One press handler both adds and removes, so a hasty second tap that got through would undo the
  // first.
  const firstTapOnly = useFirstTapOnly()
  // The spoken label carries the product's name, as "+ Add" alone would sound the same on each
  // card.
  return (
    <BasePressable
      accessibilityLabel={isSelected ? `Added ${name}` : `Add ${name}`}
      accessibilityHint={isSelected ? 'Takes it out of the cart' : undefined}
      hitSlop={TOUCH_AREA}
      onPress={() => firstTapOnly(onPress)}
      customStyle={[styles.button, isSelected && styles.filled]}
    >
      <Text style={[styles.label, { color: isSelected ? Colors.white : ACTION_GREEN }]}>
        {isSelected ? 'Added' : '+ Add'}
      </Text>
    </BasePressable>
  )
}

/**
 * The border is there in both states, so filling the button doesn't change its size.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: H(76),
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: ACTION_GREEN,
    borderRadius: 8,
  },
  filled: { backgroundColor: ACTION_GREEN },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: H(13) },
})
