import { act } from '@testing-library/react-native/pure'
import { navigationRef } from '@/core/navigation/navigationRef'
import { closeSheet, press, see } from './phone/steps'

/** Goes from a checkup whose document brings its own content to a test in the fixed layout. */
export async function throughProductPages() {
  await press('Show more: Overview')
  await see('At a glance')
  await closeSheet()
  await press('FAQs', 'tab')
  await press('When will I get the report?')
  await see('Users also booked')
  await press('Play the video')
  await see('Payment & Refund Policy')
  await press(/^Cart, /)
  await see('Your cart')
  await closeSheet()

  await act(async () => navigationRef.navigate('ProductPage', { type: 'test', productId: 41 }))
  await see('Sample(s) required')
  await see('Add to Cart')
}
