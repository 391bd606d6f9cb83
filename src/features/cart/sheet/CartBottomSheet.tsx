/*
 * Shows the cart as a modal sheet and swaps it for a question when the customer wants to clear it.
 * The two sheets have separate handles: the cart's comes from the parent, the question's is made
 * here. Whether the cart is empty decides the content, the footer and whether the shell is told of
 * a list.
 */
import { startTransition, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useOrderFunnel } from '@/core/orders/useOrderFunnel'
import { useAppSelector } from '@/core/store/state'
import { CartBottomSection } from '@/features/cart/bar/CartBottomSection'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { CartEmptyState } from '@/features/cart/sheet/CartEmptyState'
import { CartNonEmptyState } from '@/features/cart/sheet/CartNonEmptyState'
import { ClearCartConfirmationBottomSheet } from '@/features/cart/sheet/ClearCartConfirmationBottomSheet'
import { Colors } from '@/ui/kit/colors'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import { useSheetHandle, type SheetHandle } from '@/ui/sheets/useSheetHandle'

type CartBottomSheetProps = SheetHandle & { route: { name: string } }

/** The cart in detail, and the question before clearing it. */
export function CartBottomSheet({
  ref,
  show,
  setShow,
  openBottomSheet,
  closeBottomSheet,
  route,
}: CartBottomSheetProps) {
  const confirmation = useSheetHandle()
  const [hasArrived, setArrived] = useState(false)
  // Resets the flag while drawing, once the sheet is hidden. Otherwise the next opening would
  // start with all rows instead of the first few.
  if (hasArrived && !show) setArrived(false)
  const isCartEmpty = useAppSelector(getIsCartEmpty)
  const { nextStep, isLoading } = useOrderFunnel({ route })

  // The cart closes before the question opens, so they don't lie on each other. Keeping the cart
  // opens it again through onKeep.
  function openClearCartConfirmationBottomSheet() {
    closeBottomSheet()
    confirmation.openBottomSheet()
  }

  const footer = !isCartEmpty && (
    <CartBottomSection
      open
      toggleAction={closeBottomSheet}
      closeBottomSheet={closeBottomSheet}
      currentCTA={nextStep?.currentCTA}
      isNewOrderFunnel
      isLoading={isLoading}
    />
  )

  // The question stands outside the condition on show, because it has to outlive the cart's sheet
  // that was closed for it.
  return (
    <>
      {show && (
        <BottomSheetShell
          ref={ref}
          setShow={setShow}
          accessibilityLabel="Your cart"
          isModal
          hasList={!isCartEmpty}
          backgroundStyle={styles.background}
          footerComponent={footer}
          onChange={() => startTransition(() => setArrived(true))}
        >
          {isCartEmpty ? (
            <CartEmptyState closeBottomSheet={closeBottomSheet} />
          ) : (
            <CartNonEmptyState
              hasArrived={hasArrived}
              closeBottomSheet={closeBottomSheet}
              openClearCartConfirmationBottomSheet={openClearCartConfirmationBottomSheet}
            />
          )}
        </BottomSheetShell>
      )}
      {confirmation.show && <ClearCartConfirmationBottomSheet {...confirmation} onKeep={openBottomSheet} />}
    </>
  )
}

const styles = StyleSheet.create({ background: { backgroundColor: Colors.white } })
