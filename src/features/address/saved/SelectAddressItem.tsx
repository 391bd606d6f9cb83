/*
 * Draws one saved address as a pressable row with its sign, name and address line, closed by a
 * dashed divider. A press hands the whole record to the list's handler, which does the checking
 * and navigating; the row keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { SavedAddress } from '@/core/api/customerRecords'
import { PlaceSign } from '@/features/address/PlaceSign'
import { lineOf, labelOf } from '@/features/address/saved/addressTexts'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SelectAddressItemProps = {
  item: SavedAddress
  handleChangeAddress: (address: SavedAddress) => void
  /**
   * Belongs to the whole list and not to this row, so during a check all rows are dimmed and
   * disabled together.
   */
  loading: boolean
}

export function SelectAddressItem({ item, handleChangeAddress, loading }: SelectAddressItemProps) {
  // The event is sent without waiting for the outcome, so a choice is counted even if the address
  // turns out not to be served.
  function choose() {
    handleChangeAddress(item)
    sendToAllButFirebase(EventNames.appAddressSavedAddressSelected, { selectedAddress: item })
  }
  // If labelOf gives an empty text, the raw label stands in. An address labelled "other" without a
  // name is thus listed as "other", which the title style shows capitalised.
  return (
    <View>
      <BasePressable
        disabled={loading}
        onPress={choose}
        customStyle={[styles.card, loading && styles.waiting]}
      >
        <PlaceSign isHome={item.label === 'home'} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {labelOf(item) || item.label}
          </Text>
          <Text numberOfLines={1} style={styles.line}>
            {lineOf(item)}
          </Text>
        </View>
        <ChevronRight size={H(16)} color={Colors.stone} />
      </BasePressable>
      <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: H(12), paddingBottom: 16 },
  waiting: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(15), textTransform: 'capitalize' },
  line: { fontFamily: Fonts.montserratMedium, fontSize: H(12), color: Colors.slate },
})
