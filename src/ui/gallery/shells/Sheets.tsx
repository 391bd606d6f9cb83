import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Openers } from '@/ui/gallery/shells/Openers'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Notice } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { BottomSheetShell } from '@/ui/sheets/BottomSheetShell'
import { ErrorBottomSheet } from '@/ui/sheets/error/ErrorBottomSheet'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/error/useNewOrderFunnelBottomSheets'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import { Text } from '@/ui/text/Text'

const ROWS = Array.from({ length: 40 }, (_, index) => `Invoice ${index + 1}`)

export function Sheets() {
  const form = useRef<SheetMethods>(null)
  const addresses = useRef<SheetMethods>(null)
  const invoices = useRef<SheetMethods>(null)
  const sheets = useNewOrderFunnelBottomSheets()
  const { errorBottomSheetProps: error, wrongBottomSheetProps: supportedError } = sheets
  const { addDoctorBottomSheetProps: doctor, cartBottomSheetProps: cart } = sheets
  const [isPhoneShown, setPhoneShown] = useState(false)
  return (
    <View style={styles.stage}>
      <Openers
        open={{
          'Error sheet': error.openBottomSheet,
          'Error sheet with support': supportedError.openBottomSheet,
          'Presented shell': doctor.openBottomSheet,
          'Presented sheet': () => form.current?.present(),
          'Sheet in place': () => addresses.current?.expand(),
          'Sheet with a list': () => invoices.current?.snapToIndex(0),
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
      <BottomSheetModalShell {...doctor} isModal>
        <View style={styles.content}>
          <Text style={styles.heading}>Who sent you?</Text>
          <Text>The doctor gets a copy of the report, if you like.</Text>
        </View>
      </BottomSheetModalShell>
      <AppBottomSheet ref={form} modal>
        <Text style={styles.heading}>Add your doctor</Text>
        <BaseTextInput placeholder="Name" customStyle={styles.input} />
        <BaseTextInput placeholder="Number" keyboardType="phone-pad" customStyle={styles.input} />
      </AppBottomSheet>
      <AppBottomSheet ref={addresses} title="Saved Addresses">
        {['Home', 'Office', 'Parents'].map(name => (
          <Text key={name} style={styles.row}>
            {name}
          </Text>
        ))}
      </AppBottomSheet>
      <AppBottomSheet ref={invoices} scrollVIew snapPoints={['50%', '100%']} enableDynamicSizing={false}>
        <SheetFlatList
          data={ROWS}
          renderItem={({ item }: { item: string }) => <Text style={styles.row}>{item}</Text>}
        />
      </AppBottomSheet>
      {cart.show && (
        <BottomSheetShell {...cart}>
          <View style={styles.content}>
            <Text style={styles.heading}>Your cart</Text>
            <Text>Complete blood count</Text>
          </View>
        </BottomSheetShell>
      )}
      {isPhoneShown && (
        <BottomSheetShell
          setShow={setPhoneShown}
          pressBehavior="none"
          snapPoints={[240, 280]}
          enableDynamicSizing={false}
        >
          <View style={styles.content}>
            <Text style={styles.heading}>Your number</Text>
            <Openers open={{ Continue: () => setPhoneShown(false) }} />
          </View>
        </BottomSheetShell>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Sheets in place fill what they stand in.
  stage: { minHeight: 560 },
  content: { gap: 12, padding: 24 },
  heading: { fontFamily: Fonts.manropeBold, fontSize: 16, textAlign: 'center' },
  input: {
    minHeight: 48,
    marginTop: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.grey20,
    fontFamily: Fonts.montserratMedium,
    borderRadius: 8,
  },
  row: { paddingVertical: 16, paddingHorizontal: 4, borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
})
