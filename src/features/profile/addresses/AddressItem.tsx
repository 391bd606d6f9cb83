import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SavedAddress } from '@/core/api/customerRecords'
import { useAppDispatch } from '@/core/store/state'
import { labelOf, locationTextOf } from '@/features/address/saved/addressTexts'
import { DeletionQuestion } from '@/features/profile/addresses/DeletionQuestion'
import { deleteAddress } from '@/features/profile/addresses/useSavedAddresses'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bin, Pin } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** A saved address, and the question before it is deleted. */
export function AddressItem({ address }: { address?: SavedAddress }) {
  const dispatch = useAppDispatch()
  const [isAsking, setAsking] = useState(false)
  const [, run] = useOneAtATime()
  if (!address) return null

  const location = locationTextOf(address)
  // After a failure the question stays open for another try.
  const remove = () => run(() => dispatch(deleteAddress(address)).catch(() => undefined))
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.top}>
          <Pin size={12} color={Colors.green100} />
          <Text style={styles.label}>{labelOf(address)}</Text>
        </View>
        <Text style={styles.address}>{address.address}</Text>
        {location !== '' && (
          <Text numberOfLines={2} style={styles.location}>
            {location}
          </Text>
        )}
      </View>
      {Boolean(address.id) && (
        <BasePressable
          accessibilityLabel={`Delete ${labelOf(address) || location}`}
          testID="delete-address"
          hitSlop={10}
          onPress={() => setAsking(true)}
          customStyle={styles.delete}
        >
          <Bin size={16} color={Colors.red100} />
        </BasePressable>
      )}
      <DeletionQuestion isVisible={isAsking} onCancel={() => setAsking(false)} onDelete={remove} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 20,
    padding: 16,
    borderRadius: 12,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(2),
  },
  texts: { flex: 1, gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: {
    flex: 1,
    fontFamily: Fonts.montserratSemiBold,
    fontSize: 12,
    lineHeight: 18,
    color: Colors.green100,
    textTransform: 'uppercase',
  },
  address: { fontSize: 14, lineHeight: 21, color: Colors.black },
  location: { fontSize: 14, lineHeight: 21, color: Colors.slate },
  delete: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Colors.red05,
  },
})
