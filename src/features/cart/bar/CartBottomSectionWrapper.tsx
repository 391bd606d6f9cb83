/*
 * Decides what lies over the lower edge of a browsing screen and reports its height, so that
 * messages can stay above it. `useBottomOfScreen` says which bars there are, and `useOrderFunnel`
 * gives the cart bar its label and loader. The sheet belongs to the parent, which passes in the
 * callbacks to open and close it.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { useOrderFunnel } from '@/core/orders/useOrderFunnel'
import { CartBottomSection } from '@/features/cart/bar/CartBottomSection'
import { HopeComponent, STRIP_COLOR } from '@/features/cart/bar/CouponStrip'
import { MemberCartBottomSection } from '@/features/cart/bar/MemberCartBottomSection'
import { useBottomOfScreen } from '@/features/cart/bar/useBottomOfScreen'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { AlreadySafe } from '@/ui/SafeArea'

type CartBottomSectionWrapperProps = {
  route: { name: string; params?: object }
  withStripAboveBar?: boolean
  openBottomSheet: () => void
  closeBottomSheet: () => void
}

/** Lies over the lower edge of a browsing screen: the cart bar, a member's bar, the coupon strip, or nothing. */
export function CartBottomSectionWrapper(props: CartBottomSectionWrapperProps) {
  const { route, withStripAboveBar, openBottomSheet, closeBottomSheet } = props
  // The route's params are only assumed to hold a `memberId`. A route without params gives
  // undefined, which means that nobody is being picked for.
  const { memberId } = (route.params ?? {}) as { memberId?: string }
  const { nextStep, filteredOrderFunnelConfig, isLoading } = useOrderFunnel({ route })
  const { hasCartBar, hasStrip, floor } = useBottomOfScreen({ memberId, withStripAboveBar })
  const hasBar = hasCartBar || Boolean(memberId)
  const [height, setHeight] = useState(0)
  // This has to come before the early return, because hooks must run on each render. `height`
  // keeps its last value when the bars go or another screen comes to the front, so the second
  // argument has to switch it off.
  useBottomBar(height, useIsFocused() && (hasBar || hasStrip))

  // The keyboard goes first, to leave the sheet its room.
  function showDetails() {
    Keyboard.dismiss()
    openBottomSheet()
    sendToAllButFirebase(EventNames.ctaViewDetailsCart)
  }

  if (!hasBar && !hasStrip) return null
  // With a bar, the bar itself fills the floor. A strip on its own has nothing below it, so the
  // wrapper adds that space and paints it in the strip's colour.
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.edge, !hasBar && { paddingBottom: floor, backgroundColor: STRIP_COLOR }]}
    >
      {hasStrip && <HopeComponent withoutRadius />}
      <AlreadySafe>
        {hasCartBar && (
          <CartBottomSection
            open={false}
            toggleAction={showDetails}
            closeBottomSheet={closeBottomSheet}
            currentCTA={nextStep?.currentCTA}
            isNewOrderFunnel={filteredOrderFunnelConfig.isNewOrderFunnel}
            isLoading={isLoading}
            floor={floor}
          />
        )}
        {memberId ? <MemberCartBottomSection memberId={memberId} floor={floor} /> : null}
      </AlreadySafe>
    </View>
  )
}

const styles = StyleSheet.create({ edge: { position: 'absolute', left: 0, right: 0, bottom: 0 } })
