import { act, screen } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { resetState } from '@/features/cart/newCartSlice'
import { POSITIONS } from '../services/data/knownCustomers'
import { press, see, type } from './phone/steps'

/** Moves the map. The events are those that the phones' map sends when a finger drags it. */
const dragTo = (position: { latitude: number; longitude: number }) =>
  act(async () => {
    const { onRegionChangeStart, onRegionChangeComplete } = screen.getByTestId('native-map').props
    const region = { ...position, latitudeDelta: 0.003, longitudeDelta: 0.0014 }
    onRegionChangeStart(region, { isGesture: true })
    onRegionChangeComplete(region, { isGesture: true })
  })

/** Drags the map out of the served area, searches a place inside it, and goes on to the form. */
export async function throughTheMap() {
  await dragTo(POSITIONS.jaipur)
  await see('Location Unserviceable')
  await type(/^Search for area/, 'jayanagar')
  await press('Jayanagar')
  await see(/^This is not an exact location/)
  await press('Enter Complete Address')
  await see('Save as')
}

/** Saves the address. On the slot screen, the strip's sheet then changes to another address. */
export async function throughTheAddressForm() {
  await press('Save Address and Proceed')
  await see('Please enter address details to proceed.')
  await type('Address', 'Flat 4B')
  await type('Label', 'Studio')
  await press('Save Address and Proceed')
  await press(/^Studio-/)
  await press('Amma')
  await see(/^Amma-/)
  await act(async () => void mainStore.dispatch(resetState()))
}
