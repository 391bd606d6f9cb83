import { View } from 'react-native'
import { barHeight } from '@/features/cart/bar/BarPanel'
import { SQUARE_STRIP_ROOM } from '@/features/cart/bar/CouponStrip'
import { useBottomOfScreen, type BottomChoice } from '@/features/cart/bar/useBottomOfScreen'
import { system } from '@/platform/device/system'

/** How much of the screen's lower end is covered, by the cart's bars and by the tabs or the system's bar under them. */
export function useCartBarHeight(choice: BottomChoice = {}): number {
  const { hasCartBar, hasCoupon, hasStrip, floor } = useBottomOfScreen(choice)
  const bar = hasCartBar ? barHeight(hasCoupon) : choice.memberId ? barHeight(true) : 0
  // With large text the bars grow, though less than the text does.
  return floor + (bar + (hasStrip ? SQUARE_STRIP_ROOM : 0)) * Math.max(1, system.fontScale)
}

/** Ends a list above the cart's bars. It reads the cart itself, so that the list isn't redrawn with it. */
export function CartBarSpace(choice: BottomChoice) {
  return <View style={{ height: useCartBarHeight(choice) }} />
}
