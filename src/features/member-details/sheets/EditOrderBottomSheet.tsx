/*
 * Looks once, when mounted, for an order to offer, and opens a sheet that asks whether to edit it
 * or create a new one. The order found is kept in state until the customer answers. Either button,
 * or closing the sheet in another way, goes through `rememberDismissal`, which `findOrderToOffer`
 * takes into account the next time. Choosing to edit also opens the order's tracking page.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ActiveOrder } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { ExistingOrder } from '@/features/member-details/pictures/ExistingOrder'
import { findOrderToOffer, rememberDismissal } from '@/features/member-details/sheets/existingOrder'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'

/** Opens by itself if the customer has a confirmed order, since they may want to add to that one. */
export function EditOrderBottomSheet() {
  const navigation = useNavigation<ScreenProps<'MemberDetails'>['navigation']>()
  const sheet = useRef<SheetMethods>(null)
  // Stays undefined until an order is found, and the sheet isn't presented before that.
  const [order, setOrder] = useState<ActiveOrder>()

  // The empty dependency list asks once per mount, so an order that gets confirmed while the
  // screen is open isn't offered until the next mount.
  useEffect(() => {
    void findOrderToOffer().then(found => {
      if (!found) return
      setOrder(found)
      // The search may end after the screen has gone. The ref is then empty, and `?.` turns the
      // call into nothing.
      sheet.current?.present()
    })
  }, [])

  // The screen may be gone before the sheet has closed, so the dismissal is stored first.
  function dismiss() {
    rememberDismissal()
    sheet.current?.dismiss()
  }

  // Closes the sheet before navigating, so that it doesn't stay open over the page. That page
  // needs both the order's `id` and its `uuid`, which is passed as the token.
  function edit() {
    dismiss()
    if (order) navigation.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, { id: order.id, token: order.uuid })
  }

  // The shell's two callbacks cover closings that don't come from the buttons, such as a swipe.
  // After a button, `rememberDismissal` can therefore run more than once for the same answer, so
  // it must stay harmless to repeat.
  return (
    <BottomSheetModalShell
      ref={sheet}
      name="editOrderBottomSheet"
      accessibilityLabel="Existing order"
      onDismiss={rememberDismissal}
      onClose={rememberDismissal}
      maxDynamicContentSize={undefined}
      backgroundStyle={styles.background}
    >
      <View style={styles.content}>
        <ExistingOrder size={H(96)} />
        <Heading style={styles.question}>
          You have an existing order. Do you want to edit the order or create a new one?
        </Heading>
        <AppButton type="secondary" label="No, create a new order" onPress={dismiss} />
        <AppButton type="primary" label="Yes, edit existing order" onPress={edit} />
      </View>
    </BottomSheetModalShell>
  )
}

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  content: { alignItems: 'center', gap: 12, paddingHorizontal: H(16), paddingBottom: V(20) },
  question: { marginBottom: V(12), fontSize: H(16), lineHeight: H(24), textAlign: 'center' },
})
