/*
 * Draws one cart item as a row with a sign, a title, a price and a bin, and removes the item when
 * the bin is pressed. The same row serves the cart's sheet and a member's card: `isCart` changes
 * the title's style and the source named in the analytics event. A removal first raises the
 * loading flag, then changes the cart, then reports the event. The row keeps no state of its own,
 * so the loader shows only when `isLoading` comes back in through the props.
 */
import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { CartSource } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { changeCart } from '@/features/cart/cartOperations'
import { CheckupSign, TestSign } from '@/features/cart/pictures/cartSigns'
import { CardGroupWithTitleDescriptionLeftRightComponents } from '@/ui/basics/CardGroupWithTitleDescriptionLeftRightComponents'
import { Icon } from '@/ui/basics/Icon'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bin } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type TestCheckupCartItemProps = {
  item: CartItem
  /** Drawn in the cart's sheet, not on a member's card. */
  isCart?: boolean
  /** The item is removed for this person only. */
  member?: { id?: string; title?: string }
  /**
   * Replaces the bin with a loader, so the item can't be removed again in the meantime.
   */
  isLoading?: boolean
  /**
   * Called with true only; ending the loading is left to the flag's owner.
   */
  setEstimationLoading?: (isLoading: boolean) => void
}

/** One item with its price, and the way to remove it. */
export function TestCheckupCartItem(props: TestCheckupCartItemProps) {
  const { item, isCart = false, member, isLoading = false, setEstimationLoading } = props
  const { id, title, type, price, discountedPrice } = item
  // Every type other than 'checkup' gets the test sign.
  const Sign = type === 'checkup' ? CheckupSign : TestSign
  const dispatch = useAppDispatch()

  function remove() {
    setEstimationLoading?.(true)
    // Without a member the id is undefined, and the removal isn't limited to one person.
    dispatch(changeCart('remove', item, member?.id))
    sendToAllServices(EventNames.productRemoveFromCart, {
      productId: id,
      productName: title,
      productType: type,
      productPrice: discountedPrice,
      currency: 'INR',
      from: isCart ? CartSource.cart : CartSource.memberDetails,
    })
  }

  // The list price is drawn, struck through, only when it is higher than what is paid: 500 and 400
  // give "₹500  ₹400", while 400 and 400 give just "₹400". The loader and the bin share one 36 by
  // 36 style, which keeps the row's layout steady when they change places.
  return (
    <CardGroupWithTitleDescriptionLeftRightComponents
      cardStyle={styles.card}
      centerComponentStyle={styles.middle}
      titleStyle={styles.titlePlace}
      leftComponent={<Sign size={H(24)} />}
      title={
        <Text numberOfLines={3} style={isCart ? styles.title : styles.smallTitle}>
          {title}
        </Text>
      }
      description={
        <Text numberOfLines={2} style={styles.price}>
          {discountedPrice < price && (
            <>
              <Text style={styles.listPrice}>₹{price}</Text>
              {'  '}
            </>
          )}
          ₹{discountedPrice}
        </Text>
      }
      rightComponent={
        isLoading ? (
          <MiniLoader theme="orange" style={styles.control} />
        ) : (
          <Icon
            accessibilityLabel={`Remove ${title}`}
            subject={member?.title}
            icon={<Bin size={H(20)} color={Colors.grey80} />}
            iconContainerStyles={styles.control}
            onPress={remove}
          />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  card: { flex: undefined, alignItems: 'center', marginVertical: V(8) },
  middle: { flexDirection: 'row', gap: H(8), marginLeft: H(10) },
  titlePlace: { flex: 1, alignSelf: 'center' },
  title: { fontFamily: Fonts.manropeSemiBold, fontSize: H(14), lineHeight: H(19) },
  smallTitle: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(17) },
  price: { fontFamily: Fonts.manropeBold, fontSize: H(14), textAlign: 'right' },
  listPrice: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(11),
    color: Colors.stone,
    textDecorationLine: 'line-through',
  },
  control: { width: H(36), height: H(36), justifyContent: 'flex-end' },
})
