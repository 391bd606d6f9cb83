/*
 * Draws a full page of invoices and reports the visit and the taps to analytics. `useInvoices`
 * supplies groups, whose invoices are joined into one flat list without the group labels. A tap
 * goes from `InvoiceBand` through `open`, which sends the event and then hands the invoice, with
 * the name shown in the list, to `useOpenInvoice`.
 */
import { useNavigation } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { storedDateOf } from '@/core/dates/recordDates'
import { Toast } from '@/core/messages/toast'
import { invoiceNameOf } from '@/features/profile/invoices/invoices'
import { useInvoices } from '@/features/profile/invoices/useInvoices'
import { useOpenInvoice } from '@/features/profile/invoices/useOpenInvoice'
import { InvoicePaper } from '@/features/profile/pictures/InvoicePaper'
import { NoInvoicesPicture } from '@/features/profile/pictures/NoInvoicesPicture'
import { listScroller } from '@/platform/views/lists/listScroller'
import { TitleBar } from '@/ui/bars/TitleBar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronRight } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/** All invoices of the customer, on a page of their own. */
export function Invoices() {
  const navigation = useNavigation()
  const { userType } = useHomePageConfig()
  const openInvoice = useOpenInvoice()
  // A failed load is told in two places: by this toast, and by the section with the retry button
  // if the list has no items.
  const { groups, isEmpty, onRetry } = useInvoices(() =>
    Toast.show({
      type: 'tomatoToast',
      position: 'bottom',
      text1: 'Failed to fetch invoices',
      onPress: Toast.hide,
    }),
  )

  // Whatever isn't exactly 'newUser' counts as 'Old User', also a type that is undefined.
  const send = (event: EventName) =>
    sendToAllServices(event, {
      pageName: 'Invoice Page',
      userType: userType === 'newUser' ? 'New User' : 'Old User',
    })
  // The effect event reads the current `userType` without making it a dependency. So the visit is
  // sent when the page mounts, and not again when the configuration changes.
  const onOpened = useEffectEvent(() => send(EventNames.pageVisit))
  useEffect(() => onOpened(), [])

  function open(invoice: HealthRecord, name: string) {
    send(EventNames.invoiceItemClicked)
    openInvoice(invoice, name)
  }

  // An empty list has three meanings, and their order matters. `onRetry` exists after a failure
  // and comes first. `isEmpty` is true once an answer without invoices has come. Until then it is
  // undefined, and the list stays blank instead of claiming that there are none.
  return (
    <View style={styles.screen}>
      <TitleBar title="Invoices" onPressBack={navigation.goBack} />
      <FlashList
        data={groups.flatMap(({ invoices }) => invoices)}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <InvoiceBand invoice={item} onPress={open} />}
        ListEmptyComponent={
          onRetry ? (
            <SectionFailed text="We couldn’t load the invoices." onRetry={onRetry} />
          ) : isEmpty ? (
            <View style={styles.nothing}>
              <NoInvoicesPicture width={230} />
            </View>
          ) : null
        }
        {...listScroller}
        contentContainerStyle={styles.list}
      />
    </View>
  )
}

type InvoiceBandProps = { invoice: HealthRecord; onPress: (invoice: HealthRecord, name: string) => void }

/**
 * The name is worked out once, for the text and for the viewer, so both show the same. Without a
 * file name, a doctor Anil Rao and 5 March 2024 give "File_05.03.2024_Anil Rao". An empty date
 * leaves out its line.
 */
function InvoiceBand({ invoice, onPress }: InvoiceBandProps) {
  const name = invoiceNameOf(invoice, 'File')
  const date = storedDateOf(invoice)
  return (
    <BasePressable onPress={() => onPress(invoice, name)} customStyle={styles.band}>
      <InvoicePaper />
      <View style={styles.texts}>
        {date !== '' && (
          <Text numberOfLines={1} style={styles.date}>
            {date}
          </Text>
        )}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
      <ChevronRight size={16} />
    </BasePressable>
  )
}

/**
 * `texts` takes the width that the paper and the chevron leave, so a long name is cut off instead
 * of pushing the chevron out.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey05 },
  nothing: { alignItems: 'center', paddingTop: 80 },
  list: { paddingTop: 16, paddingBottom: 100 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginBottom: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
    backgroundColor: Colors.white,
  },
  texts: { flex: 1, gap: 2 },
  date: { fontFamily: Fonts.manropeBold, fontSize: 12, lineHeight: 18, color: Colors.grey40 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 20, color: Colors.grey140 },
})
