/*
 * Draws a square tile with a house or a pin in it.
 */
import { StyleSheet, View } from 'react-native'
import { House } from '@/features/address/pictures/addressIcons'
import { Colors } from '@/ui/kit/colors'
import { Pin } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

export const PLACE_SIGN_SIZE = H(40)

/** The tile in front of an address. */
export function PlaceSign({ isHome = false }: { isHome?: boolean }) {
  // The capital letter matters: JSX would take a lower-case tag for the name of a built-in
  // element, not for this variable.
  const Sign = isHome ? House : Pin
  return (
    <View style={styles.tile}>
      <Sign size={H(21)} color={Colors.deepGreen100} />
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: PLACE_SIGN_SIZE,
    height: PLACE_SIGN_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(12),
    backgroundColor: Colors.green10,
  },
})
