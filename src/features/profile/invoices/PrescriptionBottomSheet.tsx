/*
 * Lists the customer's invoices in a bottom sheet that its parent controls through a ref.
 * `useInvoices` supplies the groups, each list item draws the rows of one group, and a tapped
 * `InvoiceRow` hands its invoice and name straight to `useOpenInvoice`. Loading, failure and
 * emptiness are told apart in the place where the list would be.
 */
import type { RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { storedDateOf } from '@/core/dates/recordDates'
import { invoiceNameOf } from '@/features/profile/invoices/invoices'
import { useInvoices } from '@/features/profile/invoices/useInvoices'
import { useOpenInvoice } from '@/features/profile/invoices/useOpenInvoice'
import { InvoicePaper } from '@/features/profile/pictures/InvoicePaper'
import { NoInvoicesPicture } from '@/features/profile/pictures/NoInvoicesPicture'
import { BasePressable } from '@/ui/basics/BasePressable'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { ChevronRight } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { rowTexts } from '@/ui/sheets/rowTexts'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { Text } from '@/ui/text/Text'

/**
 * Kept outside the component, so each render passes the same array. Index 0 is the half-open
 * sheet, index 1 the full one.
 */
const HEIGHTS = ['50%', '100%']

type PrescriptionBottomSheetProps = { prescriptionSheetRef: RefObject<SheetMethods | null> }

/** The customer's invoices, over the profile. They are fetched with it, not when the sheet opens. */
export function PrescriptionBottomSheet({ prescriptionSheetRef }: PrescriptionBottomSheetProps) {
  // No failure callback is passed here, so a failed load shows up just inside the sheet, as the
  // section with the retry button.
  const { groups, isEmpty, onRetry } = useInvoices()
  const openInvoice = useOpenInvoice()
  // The picture fits into the half-open sheet.
  const { height } = useWindowDimensions()
  // Groups are the list's items, so a group without invoices would still count as one and keep the
  // empty view away. For { 'Mar 2024': [] } there is one group but `isEmpty` is true, and the list
  // gets []. The dates can serve as keys, since they were the keys of one object and can't repeat.
  // The picture takes a quarter of the window's height, up to 230: a height of 800 gives 200, and
  // 1000 gives 230 instead of 250.
  return (
    <AppBottomSheet ref={prescriptionSheetRef} scrollVIew title="Invoices" snapPoints={HEIGHTS}>
      <SheetFlatList
        data={isEmpty ? [] : groups}
        keyExtractor={({ date }) => date}
        ListHeaderComponent={<SheetTitle>Invoices</SheetTitle>}
        renderItem={({ item }) => (
          <View>
            {item.invoices.map(invoice => (
              <InvoiceRow key={invoice.id} invoice={invoice} onPress={openInvoice} />
            ))}
          </View>
        )}
        ListEmptyComponent={
          onRetry ? (
            <View style={styles.failure}>
              <SectionFailed text="We couldn’t load the invoices." onRetry={onRetry} />
            </View>
          ) : isEmpty ? (
            <View style={styles.nothing}>
              <NoInvoicesPicture width={Math.min(230, height * 0.25)} />
            </View>
          ) : null
        }
        contentContainerStyle={styles.list}
      />
    </AppBottomSheet>
  )
}

type InvoiceRowProps = { invoice: HealthRecord; onPress: (invoice: HealthRecord, name: string) => void }

/**
 * An invoice without a file name is called "Prescription" here, followed by its date and doctor if
 * it has them. The viewer gets the same name that the row shows.
 */
function InvoiceRow({ invoice, onPress }: InvoiceRowProps) {
  const name = invoiceNameOf(invoice, 'Prescription')
  const date = storedDateOf(invoice)
  return (
    <BasePressable onPress={() => onPress(invoice, name)} customStyle={styles.row}>
      <View style={styles.badge}>
        <InvoicePaper width={16} />
      </View>
      <View style={rowTexts.both}>
        <Text numberOfLines={1} style={rowTexts.name}>
          {name}
        </Text>
        {date !== '' && <Text style={rowTexts.details}>{date}</Text>}
      </View>
      <ChevronRight size={20} />
    </BasePressable>
  )
}

/**
 * The badge is a circle because its radius is half of its side.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingBottom: 20 },
  nothing: { alignItems: 'center', paddingTop: 8 },
  // `SectionFailed` has side margins of its own.
  failure: { marginHorizontal: -16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.green180,
  },
})
