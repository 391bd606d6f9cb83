import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { SavedAddress } from '@/core/api/customerRecords'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { labelOf, locationTextOf } from '@/features/address/saved/addressTexts'
import { DeletionQuestion } from '@/features/profile/addresses/DeletionQuestion'
import { deleteAddress, useSavedAddresses } from '@/features/profile/addresses/useSavedAddresses'
import { useIsTab, type SheetRef } from '@/features/profile/leaveProfile'
import { NoAddressPicture } from '@/features/profile/pictures/NoAddressPicture'
import { BasePressable } from '@/ui/basics/BasePressable'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bin, Pin } from '@/ui/pictures/signs'
import { AddRow } from '@/ui/sheets/AddRow'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** This room stays free above the sheet, even if there are many addresses. */
const ROOM_ABOVE = 200

export function SavedAddressBottomSheet({ addressSheetRef }: { addressSheetRef: SheetRef }) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const dispatch = useAppDispatch()
  const { height } = useWindowDimensions()
  const { addresses, missing } = useSavedAddresses()
  const [isDeleting, run] = useOneAtATime()
  const isTab = useIsTab()

  const [questioned, setQuestioned] = useState<SavedAddress>()

  function remove() {
    setQuestioned(undefined)
    if (questioned)
      run(() =>
        dispatch(deleteAddress(questioned)).catch(() => toastAlertMessage('Failed to delete address')),
      )
  }

  function addNew() {
    // Saving an address opens a new Profile above the tabs. In the tab, this sheet would still be open.
    if (isTab) addressSheetRef.current?.close()
    navigation.navigate(RouteNames.ADDRESS_MAP, { fromScreen: RouteNames.PROFILE })
  }

  return (
    <AppBottomSheet ref={addressSheetRef} title="Saved Addresses" maxDynamicContentSize={height - ROOM_ABOVE}>
      <View style={styles.content}>
        {missing && <NotLoaded what="addresses" {...missing} />}
        {addresses?.map(address => (
          <AddressRow
            key={address.id}
            address={address}
            isDimmed={isDeleting}
            onDelete={() => setQuestioned(address)}
          />
        ))}
        {addresses?.length === 0 && (
          <View accessible role="img" aria-label="No Address Added Yet" style={styles.picture}>
            <NoAddressPicture />
          </View>
        )}
        <AddRow label="Add New Address" onPress={addNew} />
        <DeletionQuestion
          isVisible={questioned !== undefined}
          onCancel={() => setQuestioned(undefined)}
          onDelete={remove}
        />
      </View>
    </AppBottomSheet>
  )
}

type AddressRowProps = { address: SavedAddress; isDimmed: boolean; onDelete: () => void }

function AddressRow({ address, isDimmed, onDelete }: AddressRowProps) {
  const label = labelOf(address)
  const location = locationTextOf(address)
  return (
    <View style={styles.row}>
      <View style={styles.heading}>
        <Pin size={20} color={Colors.deepGreen100} />
        <Text style={styles.label}>{label}</Text>
      </View>
      {location !== '' && <Text style={styles.location}>{location}</Text>}
      <BasePressable
        accessibilityLabel={`Delete ${label || location}`}
        aria-busy={isDimmed}
        disabled={isDimmed}
        hitSlop={8}
        onPress={onDelete}
        customStyle={[styles.delete, isDimmed && styles.dimmed]}
      >
        <Bin size={14} color={Colors.red100} />
        <Text style={styles.deleteLabel}>Delete</Text>
      </BasePressable>
    </View>
  )
}

const TEXT_INSET = 28

const styles = StyleSheet.create({
  content: { minHeight: 320, paddingTop: 8 },
  picture: { alignSelf: 'center', width: 246, height: 220, marginBottom: 8 },
  row: { paddingVertical: 16, borderBottomWidth: 1, borderColor: Colors.grey10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: {
    flex: 1,
    fontFamily: Fonts.manropeBold,
    fontSize: 15,
    lineHeight: 22,
    textTransform: 'capitalize',
  },
  location: { marginLeft: TEXT_INSET, marginTop: 2, fontSize: 13, lineHeight: 19, color: Colors.slate },
  delete: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 30,
    marginTop: 10,
    marginLeft: TEXT_INSET,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: Colors.red05,
  },
  dimmed: { opacity: 0.5 },
  deleteLabel: { fontFamily: Fonts.manropeSemiBold, fontSize: 12, color: Colors.red100 },
})
