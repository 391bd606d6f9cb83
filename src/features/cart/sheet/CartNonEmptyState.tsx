/*
 * Lists the cart's items between a heading with the way to clear them and a button to the search.
 * The first drawing takes only as many rows as the sheet can show, and the rest follow once it has
 * arrived. Clearing and closing are left to the parent's callbacks; this component adds the
 * analytics events.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useAppSelector } from '@/core/store/state'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { selectCartItemsWithDetailsSortedByUpdatedAt } from '@/features/cart/cartSelectors'
import { AddItemsButton } from '@/features/cart/sheet/AddItemsButton'
import { TestCheckupCartItem } from '@/features/cart/sheet/TestCheckupCartItem'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { BottomSheetViewComponent, SheetScrollView } from '@/ui/sheets/sheetParts'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type CartNonEmptyStateProps = {
  /** The sheet is open. Until then, drawing hidden rows would slow its movement. */
  hasArrived: boolean
  closeBottomSheet: () => void
  openClearCartConfirmationBottomSheet: () => void
}

/**
 * Read once when the module loads, so a later change of the window doesn't alter it. If this is
 * 400 and a row at least 56 high, 400 / 56 = 7.1 is rounded up to 8 first rows.
 */
const MAX_HEIGHT = V(system.windowSize().height / 2)
/** Enough to fill the sheet, which takes its height from the first drawing. */
const FIRST_ROWS = Math.ceil(MAX_HEIGHT / V(56))

/** The cart's items, which scroll under their heading. */
export function CartNonEmptyState({
  hasArrived,
  closeBottomSheet,
  openClearCartConfirmationBottomSheet,
}: CartNonEmptyStateProps) {
  const uniqueCartItems = useAppSelector(selectCartItemsWithDetailsSortedByUpdatedAt)
  // A cart with fewer items than FIRST_ROWS is complete from the start, as slice stops at the end
  // of the list.
  const rows = hasArrived ? uniqueCartItems : uniqueCartItems.slice(0, FIRST_ROWS)

  // The event tells of the wish to clear. Nothing is removed before the customer answers the
  // question.
  function askToClear() {
    sendToAllButFirebase(EventNames.cartClearCartCtaClickedNof)
    openClearCartConfirmationBottomSheet()
  }

  function leaveForSearch() {
    closeBottomSheet()
    sendToAllButFirebase(EventNames.cartAddTestOrCheckupsClicked)
  }

  // The shield's key is the number of items in the cart, so each removal mounts a new one.
  // Counting the drawn rows instead would also renew it when the remaining rows appear on arrival.
  return (
    <BottomSheetViewComponent style={styles.area}>
      <View style={styles.header}>
        <Heading style={styles.title}>Your cart</Heading>
        <BasePressable hitSlop={12} onPress={askToClear}>
          <Text style={styles.clear}>Clear Cart</Text>
        </BasePressable>
      </View>
      <SheetScrollView contentContainerStyle={styles.list}>
        {rows.map(item => (
          // A test and a checkup may share a number.
          <Row key={`${item.type}-${item.id}`} item={item} />
        ))}
        <View style={[styles.row, styles.adding]}>
          <AddItemsButton size="large" onLeave={leaveForSearch} />
        </View>
        <Text style={styles.note}>
          Tests added here are for <Text style={styles.oneMember}>1 member</Text>. You can add or remove
          members in the next step.
        </Text>
      </SheetScrollView>
      {/* When a row goes, the next one's bin moves under the finger. */}
      <View style={styles.bins}>
        <DoubleTapShield key={uniqueCartItems.length} />
      </View>
    </BottomSheetViewComponent>
  )
}

// Memoised by hand, or removing one row would redraw all others.
const Row = memo(function Row({ item }: { item: CartItem }) {
  // The memo compares the item by identity, so a row is spared only while the selector hands out
  // the same object for it.
  return (
    <View style={styles.row}>
      <TestCheckupCartItem item={item} isCart />
    </View>
  )
})

/**
 * The strip named bins lies over the right edge of the list. With box-none it takes no touches
 * itself, so the buttons below it work unless the shield inside catches the tap.
 */
const styles = StyleSheet.create({
  area: { minHeight: V(100), maxHeight: MAX_HEIGHT },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: H(16),
    paddingTop: V(4),
    paddingBottom: V(8),
  },
  title: { fontSize: H(18) },
  clear: {
    fontFamily: Fonts.manropeBold,
    fontSize: H(13),
    color: Colors.red100,
    textDecorationLine: 'underline',
  },
  list: { paddingHorizontal: H(16) },
  row: { borderBottomWidth: 1, borderColor: Colors.grey10 },
  bins: { position: 'absolute', top: 0, right: 0, bottom: 0, width: H(64), pointerEvents: 'box-none' },
  adding: { paddingVertical: V(12) },
  note: {
    marginVertical: V(12),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
    color: Colors.grey80,
  },
  oneMember: { fontFamily: Fonts.manropeSemiBold },
})
