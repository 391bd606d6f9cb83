/*
 * Fills the cart's sheet when there is nothing in it: a picture, a heading and a button to the
 * search. The sheet is closed through onLeave before the search opens, so it doesn't stay over it.
 */
import { StyleSheet, View } from 'react-native'
import { EmptyCart } from '@/features/cart/pictures/EmptyCart'
import { AddItemsButton } from '@/features/cart/sheet/AddItemsButton'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'

/** Seen when the last item is removed in the open sheet. */
export const CartEmptyState = ({ closeBottomSheet }: { closeBottomSheet: () => void }) => (
  <View style={styles.content}>
    <EmptyCart size={H(72)} />
    <Heading style={styles.title}>Your cart is empty</Heading>
    <AddItemsButton size="medium" onLeave={closeBottomSheet} />
  </View>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: V(12), marginHorizontal: H(16), marginVertical: V(24) },
  title: { fontSize: H(18) },
})
