import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Toast } from '@/core/messages/toast'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { getCartCount } from '@/features/cart/cartSelectors'
import { countTexts, type ItemCounts } from '@/features/cart/itemCounts'
import { resetState } from '@/features/cart/newCartSlice'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { moderateHorizontalScale as H, moderateVerticalScale as V } from '@/ui/scale'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import type { SheetHandle } from '@/ui/sheets/error/useNewOrderFunnelBottomSheets'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/** The cart empties once the sheet is out of the way. */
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
  // A sheet that is slow to leave doesn't lose its words on the way.
  const [cleared, setCleared] = useState<ItemCounts>()

  function clear() {
    setCleared(counts)
    closeBottomSheet()
    Toast.show({ type: 'tomatoToast', position: 'top', text1: 'Cart is cleared', onPress: Toast.hide })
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
      <View style={styles.content}>
        <Heading style={styles.title}>Remove tests</Heading>
        <Text style={styles.text}>
          You have{' '}
          <Text style={styles.counts}>
            {countTexts(cleared ?? counts)
              .join(' & ')
              .toLowerCase()}
          </Text>
          {'  in your cart. Are you sure you want to remove them?'}
        </Text>
        <View style={styles.buttons}>
          <AppButton type="secondary" label="Yes, Remove" onPress={clear} {...half} />
          <AppButton type="primary" size="large" label="No, Keep" onPress={keep} {...half} />
        </View>
      </View>
    </BottomSheetShell>
  )
}

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  content: { paddingHorizontal: H(16), paddingTop: V(4), paddingBottom: V(20) },
  title: { fontSize: H(18) },
  text: {
    marginTop: V(8),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    lineHeight: H(21),
    color: Colors.grey80,
  },
  counts: { fontFamily: Fonts.manropeSemiBold },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: V(24) },
  half: { width: '48%' },
  filling: { width: '100%', flexGrow: 1 },
})

const half = { shadowStyle: styles.half, buttonStyle: styles.filling }
