/*
 * Shows the location button, the city picker and the notice for places that are not served. Two
 * pieces of state drive it: the chosen city, which feeds both button and picker, and the name of
 * the dialog that is open. The picker alone is wrapped in a location context with a fixed list of
 * cities.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { CityRecord } from '@/core/location/cities'
import { LocationContext, useLocationInfo } from '@/core/location/LocationContext'
import { LocationButton } from '@/ui/city/LocationButton'
import { NotServiceableModal } from '@/ui/city/NotServiceableModal'
import { SelectCityModal } from '@/ui/city/SelectCityModal'
import { Openers } from '@/ui/gallery/shells/Openers'

/**
 * The array index becomes the id, so Bengaluru is 0 and Hyderabad 3. Each city is its own parent.
 */
const CITIES = ['Bengaluru', 'Delhi - NCR', 'Mumbai', 'Hyderabad'].map((name, id): CityRecord => ({
  id,
  name,
  city_code: name,
  live: true,
  parent_city: name,
}))

export function Cities() {
  const location = useLocationInfo()
  const [city, setCity] = useState(CITIES[0])
  // One value for both dialogs means that they can't be open together; undefined hides both.
  const [shown, setShown] = useState<'cities' | 'notice'>()
  const close = () => setShown(undefined)
  return (
    <View style={{ paddingTop: 72 }}>
      <LocationButton currentLocation={city?.name} onLocationMenuPress={() => setShown('cities')} />
      <Openers open={{ 'City picker': () => setShown('cities'), 'Not served': () => setShown('notice') }} />
      <LocationContext value={{ ...location, parentCities: CITIES }}>
        <SelectCityModal
          visible={shown === 'cities'}
          selectedCity={city}
          onClose={close}
          onCityClick={setCity}
        />
      </LocationContext>
      <NotServiceableModal visible={shown === 'notice'} onClose={close} />
    </View>
  )
}
