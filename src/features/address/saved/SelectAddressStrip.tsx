/*
 * Reads the selected address from the store's newCart and shows it as a pressable row, with the
 * sheet for choosing another one mounted beside it. One sheet handle joins the two: the row calls
 * its openBottomSheet, and the sheet gets the whole handle as props.
 */
import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { AddressChangeBottomSheet } from '@/features/address/saved/AddressChangeBottomSheet'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronUp, Pin } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { useSheetHandle } from '@/ui/sheets/useSheetHandle'
import { Text } from '@/ui/text/Text'

/** The cart's address in one line, above a booking step's bar. A press offers the other addresses. */
export function SelectAddressStrip() {
  const selected = useAppSelector(state => state.newCart.selectedAddress)
  const isCartEmpty = useAppSelector(getIsCartEmpty)
  const sheet = useSheetHandle()
  // Stands below the hooks, because React needs them called in the same order on each render. An
  // address without an id counts as no address.
  if (!selected?.id) return null

  // The defaults replace undefined only. A null would be printed as the word "null" in the line.
  const { label, label_metadata, address = '', autofill_location = '' } = selected
  return (
    <>
      <BasePressable
        accessibilityHint="Changes the address"
        disabled={isCartEmpty}
        noFeedback
        onPress={sheet.openBottomSheet}
        customStyle={styles.strip}
      >
        <Pin size={H(18)} color={Colors.deepGreen120} />
        <Text numberOfLines={1} style={styles.line}>
          <Text style={styles.label}>{label_metadata || label}</Text>
          {`- ${address} , ${autofill_location}`}
        </Text>
        <ChevronUp size={H(18)} color={Colors.deepGreen120} />
      </BasePressable>
      <AddressChangeBottomSheet {...sheet} />
    </>
  )
}

/**
 * The label is nested in the line and shares these values. `as const` keeps 'capitalize' a literal
 * type, which the style types ask for.
 */
const text = { fontSize: H(12), color: Colors.deepGreen120, textTransform: 'capitalize' } as const

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    minHeight: V(40),
    paddingHorizontal: H(16),
    backgroundColor: Colors.green10,
  },
  line: { ...text, flex: 1, fontFamily: Fonts.montserratMedium },
  label: { ...text, fontFamily: Fonts.montserratBold },
})
