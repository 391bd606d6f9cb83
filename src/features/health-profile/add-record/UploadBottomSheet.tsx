import { useState, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { AddOptionRow } from '@/features/health-profile/add-record/AddOptionRow'
import { ADD_OPTIONS, type AddOption, type Tile } from '@/features/health-profile/add-record/addOptions'
import { useAddRecord } from '@/features/health-profile/add-record/useAddRecord'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

type UploadBottomSheetProps = {
  uploadSheetRef: RefObject<SheetMethods | null>
  customer?: CustomerRelation
  memberId?: RecordId
  selectedTab: 'snapshot' | 'records'
  /** Called with false whenever the sheet closes. */
  setIsBottomSheetOpen: (isOpen: false) => void
}

const TITLE = 'What would you like to do?'

/** Lists all kinds of records that can be added to a member's health profile. */
export function UploadBottomSheet(props: UploadBottomSheetProps) {
  const { uploadSheetRef, customer, memberId, selectedTab } = props
  const [openRow, setOpenRow] = useState<AddOption['key']>()
  const add = useAddRecord(customer)

  const report = ({ event }: AddOption | Tile) => sendToAllServices(event, { memberId, section: selectedTab })

  function pressRow(option: AddOption) {
    report(option)
    if ('subOptions' in option) {
      easeInEaseOut()
      setOpenRow(openRow === option.key ? undefined : option.key)
    } else {
      add(option.key)
      uploadSheetRef.current?.close()
    }
  }

  function pressTile({ key }: AddOption, tile: Tile) {
    report(tile)
    add(key, tile.source)
    uploadSheetRef.current?.close()
  }

  return (
    <AppBottomSheet
      ref={uploadSheetRef}
      accessibilityLabel={TITLE}
      handleIndicatorStyle={styles.handle}
      onClose={() => props.setIsBottomSheetOpen(false)}
    >
      <View style={styles.header}>
        <MemberAvatar person={customer ?? {}} size={48} />
        <View style={styles.titles}>
          <Text numberOfLines={1} style={styles.name}>
            {customer?.name}
          </Text>
          <Text accessibilityRole="header" style={styles.title}>
            {TITLE}
          </Text>
        </View>
      </View>
      {ADD_OPTIONS.map(option => (
        <AddOptionRow
          key={option.key}
          option={option}
          isOpen={openRow === option.key}
          onPress={() => pressRow(option)}
          onPressTile={tile => pressTile(option, tile)}
        />
      ))}
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  handle: { backgroundColor: Colors.grey20 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    paddingTop: 4,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  titles: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 18, color: Colors.grey80 },
  title: { fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 24 },
})
