/*
 * Connects the shared city modal to the app's location: the present location is marked as
 * selected, and a pressed city is stored as a new object. The parent owns the visibility.
 */
import { useLocationInfo } from '@/core/location/LocationContext'
import { SelectCityModal } from '@/ui/city/SelectCityModal'

export function CityPicker({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { currentLocation, setLocation } = useLocationInfo()
  return (
    <SelectCityModal
      visible={visible}
      onClose={onClose}
      onCityClick={city => setLocation({ ...city })}
      selectedCity={currentLocation}
    />
  )
}
