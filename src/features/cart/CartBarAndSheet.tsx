import { useRoute } from '@react-navigation/native'
import { CartBottomSectionWrapper } from '@/features/cart/bar/CartBottomSectionWrapper'
import { CartBottomSheet } from '@/features/cart/sheet/CartBottomSheet'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'

/**
 * The cart on a browsing screen, in the tabs or above them. It comes last in a view that fills the screen, and lies
 * over its lower edge; `CartBarSpace` lets a list end above it.
 */
export function CartBarAndSheet({ withStripAboveBar }: { withStripAboveBar?: boolean }) {
  const route = useRoute()
  const { cartBottomSheetProps: sheet } = useNewOrderFunnelBottomSheets()
  return (
    <>
      <CartBottomSectionWrapper
        route={route}
        withStripAboveBar={withStripAboveBar}
        openBottomSheet={sheet.openBottomSheet}
        closeBottomSheet={sheet.closeBottomSheet}
      />
      <CartBottomSheet {...sheet} route={route} />
    </>
  )
}
