/*
 * Asks for a yes or no before the cart is emptied, in a sheet whose question names what the cart
 * holds. Removing freezes the counts, closes the sheet, shows a toast and resets the cart state a
 * moment later. Keeping closes the sheet, leaves the cart as it is and calls `onKeep`. The handle
 * for opening and closing comes from the caller through the props.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Toast } from '@/core/messages/toast'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getCartCount } from '@/features/cart/cartSelectors'
import { countTexts, type ItemCounts } from '@/features/cart/itemCounts'
import { resetState } from '@/features/cart/newCartSlice'
import { Colors } from '@/ui/kit/colors'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import { RemoveOrKeep } from '@/ui/sheets/RemoveOrKeep'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

/** The cart is cleared once the sheet has closed. */
const CLEAR_AFTER_MS = 250

type ConfirmationProps = Pick<SheetHandle, 'ref' | 'setShow' | 'closeBottomSheet'> & { onKeep: () => void }

/** Asks before the whole cart is cleared. It opens when it is mounted. */
export function ClearCartConfirmationBottomSheet({
  ref,
  setShow,
  closeBottomSheet,
  onKeep,
}: ConfirmationProps) {
  const dispatch = useAppDispatch()
  const counts = useAppSelector(getCartCount)
  // Keeps the counts in the sheet's text while it closes.
  const [cleared, setCleared] = useState<ItemCounts>()

  function clear() {
    // Must run before the reset: `counts` follows the store, and the question reads this copy as
    // soon as it is set.
    setCleared(counts)
    closeBottomSheet()
    Toast.show({ type: 'tomatoToast', position: 'top', text1: 'Cart is cleared', onPress: Toast.hide })
    // Nothing cancels this timer, so the reset is still dispatched if the sheet is unmounted
    // within the 250 ms.
    setTimeout(() => dispatch(resetState()), CLEAR_AFTER_MS)
  }

  function keep() {
    closeBottomSheet()
    onKeep()
  }

  return (
    <BottomSheetShell
      ref={ref}
      setShow={setShow}
      name="clearCartConfirmationBottomSheet"
      accessibilityLabel="Remove tests"
      isModal
      backgroundStyle={styles.background}
    >
      <RemoveOrKeep
        title="Remove tests"
        question="You have {0}  in your cart. Are you sure you want to remove them?"
        subject={countTexts(cleared ?? counts)
          .join(' & ')
          .toLowerCase()}
        onRemove={clear}
        onKeep={keep}
      />
    </BottomSheetShell>
  )
}

const styles = StyleSheet.create({ background: { backgroundColor: Colors.white } })
