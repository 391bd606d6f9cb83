/*
 * Shows the ready-made sheets and shells, and the awkward orders in which they may be opened and
 * closed. Control comes in three ways: through props from the order funnel hook, through refs to
 * sheets that stay mounted, and through flags that mount a shell only while it is wanted. The
 * address sheet carries buttons that close it and at once open another sheet or itself again.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { Openers } from '@/ui/gallery/shells/Openers'
import { sheetExample as styles } from '@/ui/gallery/shells/sheetExample'
import { Colors } from '@/ui/kit/colors'
import { Notice } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import { ErrorBottomSheet } from '@/ui/sheets/error/ErrorBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'
import { Text } from '@/ui/text/Text'

export function Sheets() {
  // This sheet stays mounted, so the ref can open it at any time after the first render.
  const addresses = useRef<SheetMethods>(null)
  // Set only while the phone shell is mounted, hence the optional call in its Higher button.
  const phone = useRef<SheetMethods>(null)
  const sheets = useNewOrderFunnelBottomSheets()
  // Each set of props carries its own openBottomSheet and is spread onto the matching sheet below,
  // so button and sheet have to use the same set.
  const { errorBottomSheetProps: error, wrongBottomSheetProps: supportedError } = sheets
  // The doctor's sheet is always rendered and opened by a call, whereas the cart's shell is
  // rendered only while cart.show is true.
  const { addDoctorBottomSheetProps: doctor, cartBottomSheetProps: cart } = sheets
  // Mounting opens the shell and Continue unmounts it. The shell also gets the setter as setShow.
  // A press on the backdrop has no behaviour, and with dynamic sizing off its heights are just 240
  // and 280; Higher expands it to the latter.
  const [isPhoneShown, setPhoneShown] = useState(false)
  return (
    <View>
      <Openers
        open={{
          'Error sheet': error.openBottomSheet,
          'Error sheet with support': supportedError.openBottomSheet,
          'Presented shell': doctor.openBottomSheet,
          'Sheet in place': () => addresses.current?.expand(),
          'Open, then close': () => {
            // Both calls run in the same press, so the close arrives before the opening has had
            // time to animate.
            addresses.current?.expand()
            addresses.current?.close()
          },
          'Mounted shell': cart.openBottomSheet,
          'Mounted shell, not closable': () => setPhoneShown(true),
        }}
      />
      <ErrorBottomSheet
        {...error}
        title="No internet connection"
        description="Please check your network and try again!"
        ctaText="Try again"
      />
      <ErrorBottomSheet
        {...supportedError}
        icon={<Notice size={48} color={Colors.orange100} />}
        title="Slot unavailable"
        description={'Somebody was faster with this slot.\nPlease choose another one.'}
        ctaText="Choose slot"
        supportCtaText="Get help"
      />
      <BottomSheetModalShell {...doctor} accessibilityLabel="Who sent you?" isModal>
        <View style={styles.content}>
          <Text style={styles.heading}>Who sent you?</Text>
          <Text>The doctor gets a copy of the report, if you like.</Text>
        </View>
      </BottomSheetModalShell>
      <AppBottomSheet ref={addresses} title="Saved Addresses">
        {['Home', 'Office', 'Parents'].map(name => (
          <Text key={name} style={styles.row}>
            {name}
          </Text>
        ))}
        <Openers
          open={{
            'On to the next sheet': () => {
              // The second sheet is asked to open without waiting for the first to finish closing.
              addresses.current?.close()
              doctor.openBottomSheet()
            },
            'Close, then open': () => {
              // The reverse of the case above: the last call is the one to open, so the sheet
              // should end up open.
              addresses.current?.close()
              addresses.current?.expand()
            },
            'Open while it leaves': () => {
              addresses.current?.close()
              // The 60 milliseconds let the closing get under way first. The ref is read when the
              // timer fires, so the call is skipped if the sheet has unmounted by then.
              setTimeout(() => addresses.current?.expand(), 60)
            },
          }}
        />
      </AppBottomSheet>
      {cart.show && (
        <BottomSheetShell
          {...cart}
          accessibilityLabel="Your cart"
          containerStyle={{ zIndex: 10_001 }}
          footerComponent={<Openers open={{ Book: cart.closeBottomSheet }} />}
        >
          <View style={styles.content}>
            <Text style={styles.heading}>Your cart</Text>
            <Text>Complete blood count</Text>
          </View>
        </BottomSheetShell>
      )}
      {isPhoneShown && (
        <BottomSheetShell
          ref={phone}
          accessibilityLabel="Your number"
          setShow={setPhoneShown}
          pressBehavior="none"
          snapPoints={[240, 280]}
          enableDynamicSizing={false}
        >
          <View style={styles.content}>
            <Text style={styles.heading}>Your number</Text>
            <Openers open={{ Higher: () => phone.current?.expand(), Continue: () => setPhoneShown(false) }} />
          </View>
        </BottomSheetShell>
      )}
    </View>
  )
}
