/*
 * Shows the saved addresses in a bottom sheet, with a way to add a new one and a banner if the
 * position can't be seen. The `show` flag presents the sheet, and the shell reports back through
 * setShow. One useAddressChoice object is created in the outer component and passed to both the
 * list and the footer, so they share the same loading state and error. An error is shown above the
 * rows and cleared when the sheet's content mounts again.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { SavedAddress } from '@/core/api/customerRecords'
import { useAppSelector } from '@/core/store/state'
import {
  BANNER_COLOR,
  PermissionBanner,
  selectLocationHindrance,
} from '@/features/address/saved/PermissionBanner'
import { SelectAddressItem } from '@/features/address/saved/SelectAddressItem'
import { useAddressChoice } from '@/features/address/saved/useAddressChoice'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Plus } from '@/ui/pictures/signs'
import { H, pressHeight } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { SheetFlatList } from '@/ui/sheets/sheetParts'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'
import { Text } from '@/ui/text/Text'

const TITLE = 'Where shall we collect your sample?'
/**
 * In a window 800 high the list takes up to 488 and scrolls beyond that. A shorter list keeps its
 * own height, since flexGrow is 0.
 */
const LIST_SHARE_OF_WINDOW = 0.61

type Choice = ReturnType<typeof useAddressChoice>

/** The saved addresses. Choosing a served one puts it into the cart and opens the slots. */
export function AddressChangeBottomSheet({ ref, show, setShow, closeBottomSheet }: SheetHandle) {
  // A null from the store becomes undefined to fit the optional prop. A missing list and an empty
  // one are told apart below: without a list there is neither a footer nor a button, while an
  // empty list brings the "Add New Address" button.
  const addresses = useAppSelector(state => state.user.addresses) ?? undefined
  const hindrance = useAppSelector(selectLocationHindrance)
  const choice = useAddressChoice(closeBottomSheet)
  // This only opens the sheet. Turning `show` to false doesn't dismiss it here.
  useEffect(() => {
    if (show) ref.current?.present()
  }, [show, ref])

  return (
    <BottomSheetModalShell
      ref={ref}
      setShow={isShown => {
        // Every report from the shell also calls off the choice under way. Without this, a
        // customer who closes the sheet during the check of an address would still be taken to the
        // slots when the answer comes.
        setShow(isShown)
        choice.callOff()
      }}
      accessibilityLabel={TITLE}
      maxDynamicContentSize={undefined}
      backgroundStyle={styles.background}
      handleStyle={hindrance && styles.bannerHandle}
      footerComponent={Boolean(addresses?.length) && <Footer {...choice} />}
    >
      {hindrance && <PermissionBanner hindrance={hindrance} />}
      <Addresses {...choice} addresses={addresses} />
    </BottomSheetModalShell>
  )
}

/**
 * The rows and the button for a first address exclude each other, and the footer appears under the
 * same condition as the rows. So there is one way to add an address at a time, not two.
 */
function Addresses({ addresses, ...choice }: Choice & { addresses?: SavedAddress[] }) {
  const { loading, error, clearError, handleChangeAddress, addNewAddress } = choice
  const { height } = useWindowDimensions()
  // An effect event sees the current clearError without being a dependency. The effect can thus
  // keep its empty list and run once per mount, so the event isn't sent again when the addresses
  // or the loading state change.
  const onShown = useEffectEvent(() => {
    sendToAllButFirebase(EventNames.appSavedAddressBottomSheetShown)
    clearError()
  })
  useEffect(() => onShown(), [])

  const hasAddresses = Boolean(addresses?.length)
  return (
    <>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title}>
          {TITLE}
        </Text>
        {hasAddresses && (
          <Text style={styles.subtitle}>Select from saved addresses or add a new address</Text>
        )}
        <AppError error={error} />
      </View>
      {hasAddresses && (
        <SheetFlatList
          data={addresses}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <SelectAddressItem item={item} handleChangeAddress={handleChangeAddress} loading={loading} />
          )}
          style={[styles.list, { maxHeight: height * LIST_SHARE_OF_WINDOW }]}
          contentContainerStyle={styles.rows}
        />
      )}
      {addresses?.length === 0 && (
        <View style={styles.firstAddress}>
          <AnimatedSubmitButton label="Add New Address" onPress={addNewAddress} />
        </View>
      )}
    </>
  )
}

/**
 * While an address is being checked the footer is disabled along with the rows, so that no second
 * way out can be started. The loader takes the place of the plus sign.
 */
function Footer({ loading, addNewAddress }: Choice) {
  return (
    <BasePressable disabled={loading} aria-busy={loading} onPress={addNewAddress} customStyle={styles.footer}>
      {loading ? (
        <MiniLoader theme="orange" style={styles.loader} />
      ) : (
        <Plus size={H(20)} color={Colors.deepGreen120} />
      )}
      <Text style={styles.footerText}>{loading ? 'Please wait...' : 'Add New Address '}</Text>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  bannerHandle: { backgroundColor: BANNER_COLOR },
  heading: { paddingHorizontal: H(16), paddingTop: 4, paddingBottom: 16 },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(17) },
  subtitle: { marginTop: 4, fontFamily: Fonts.montserratMedium, fontSize: H(12), color: Colors.slate },
  list: { flexGrow: 0, flexShrink: 1, borderTopWidth: 1, borderColor: Colors.grey10 },
  rows: { gap: 16, paddingVertical: 16, paddingHorizontal: H(16) },
  firstAddress: { paddingHorizontal: H(16), paddingBottom: 24 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(8),
    minHeight: pressHeight(48),
    marginHorizontal: H(16),
    marginTop: 4,
    marginBottom: 16,
    borderRadius: H(10),
    backgroundColor: Colors.green10,
  },
  loader: { width: H(40), height: H(40) },
  footerText: { fontFamily: Fonts.manropeExtraBold, fontSize: H(15), color: Colors.deepGreen120 },
})
