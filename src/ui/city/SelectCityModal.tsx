import { ScrollView, StyleSheet, View } from 'react-native'
import type { CityRecord } from '@/core/location/cities'
import { useLocationInfo, type InCity } from '@/core/location/LocationContext'
import { cityPicked } from '@/core/location/locationSlice'
import { useAppDispatch } from '@/core/store/state'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Loader } from '@/ui/basics/Loader'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V, pressHeight } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type SelectCityModalProps = {
  visible: boolean
  onClose: () => void
  onCityClick: (city: CityRecord) => void
  selectedCity?: InCity
}

export function SelectCityModal({ visible, onClose, onCityClick, selectedCity }: SelectCityModalProps) {
  const { parentCities } = useLocationInfo()
  const dispatch = useAppDispatch()

  function pick(city: CityRecord) {
    dispatch(cityPicked())
    onCityClick(city)
    onClose()
  }

  return (
    <DialogWindow accessibilityLabel="Select City" isVisible={visible} onClose={onClose}>
      <View style={styles.card}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            Select City
          </Text>
          <BasePressable onPress={onClose} customStyle={styles.close}>
            <Text style={styles.closeText}>Close</Text>
          </BasePressable>
        </View>
        <ScrollView role="radiogroup" contentContainerStyle={styles.cities}>
          {parentCities.length === 0 && <Loader />}
          {parentCities.map(city => {
            const isCurrent = city.city_code === selectedCity?.city_code
            return (
              <BasePressable
                key={city.city_code}
                role="radio"
                aria-checked={isCurrent}
                onPress={() => pick(city)}
                customStyle={styles.row}
              >
                <Text style={[styles.city, isCurrent && styles.currentCity]}>{city.name}</Text>
              </BasePressable>
            )
          })}
        </ScrollView>
      </View>
    </DialogWindow>
  )
}

/** The room between two names. Half of it belongs to each row, so that a finger can hit the row. */
const ROW_GAP = V(36)

const styles = StyleSheet.create({
  card: {
    // Large text needs this width, and the scales would make it smaller.
    width: Math.max(302, H(302)),
    height: Math.max(340, V(340)),
    maxWidth: '90%',
    maxHeight: '90%',
    borderRadius: H(16),
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  header: {
    minHeight: pressHeight(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: H(20),
    borderBottomWidth: 1,
    borderBottomColor: Colors.grey10,
  },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(16) },
  close: { minHeight: 44, justifyContent: 'center', paddingHorizontal: H(20) },
  closeText: {
    fontFamily: Fonts.manropeSemiBold,
    fontSize: H(14),
    color: Colors.red100,
  },
  cities: { paddingVertical: ROW_GAP / 2 },
  row: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: ROW_GAP / 2 },
  city: { fontFamily: Fonts.manropeSemiBold, fontSize: H(16), textAlign: 'center' },
  currentCity: {
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(20),
    color: Colors.orange100,
  },
})
