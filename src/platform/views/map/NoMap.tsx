import { StyleSheet, Text, View } from 'react-native'
import { MAP_COLORS } from './customMapStyles'
import type { MapViewProps } from './map.types'

/** The words stand below the middle, where a pin may lie. */
export function NoMap({ style }: MapViewProps) {
  return (
    <View style={[styles.ground, style]}>
      <Text style={styles.words}>The map can’t be shown. Please search for your address.</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: MAP_COLORS.land },
  words: {
    position: 'absolute',
    top: '54%',
    left: 48,
    right: 48,
    color: MAP_COLORS.roadName,
    fontFamily: 'Manrope-Medium',
    fontSize: 14,
    textAlign: 'center',
  },
})
