/*
 * Fills the cart, then takes it through member details. `fillCart` has to run first, because the
 * sheet about duplicates depends on a cart whose checkup includes its test.
 */
import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { resetState } from '@/features/cart/newCartSlice'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { press, see, type } from './phone/steps'
import { throughDoctor } from './throughDoctor'

const ITEMS = [
  productTestSerializer({ id: 40, title: 'Blood count', price: 400, discountedPrice: 349 }),
  productCheckupSerializer({ id: 12, title: 'Vital checkup', discountedPrice: 1999 }),
]

/** Puts a checkup into the cart, and a test that it includes. */
export const fillCart = () =>
  act(async () => {
    // Reset first, so that items left by an earlier step can't change what the toggles do.
    mainStore.dispatch(resetState())
    for (const item of ITEMS) mainStore.dispatch(toggleCartItem({ item }))
  })

/** On member details: the prompt, a duplicate, a person typed in and removed again. */
export async function throughMembers() {
  await press('No, create a new order')
  await see('Duplicate Items (Removed from cart)')
  await press('Testing for myself', 'checkbox')
  await press('Add another member')
  // Pressed while the name is still empty, so the form asks for it and stays open.
  await press('Select Address')
  await see('Enter member’s name')
  await type('Full name', 'Nila Iyer')
  await type('Age', '29')
  await press('Female', 'radio')
  await press('Select Address')
  await press('Remove member')
  await press('Yes, Remove')
  await see('No member added')
  await throughDoctor()
  // The store outlives the screen, so the order is cleared for the steps that follow.
  await act(async () => void mainStore.dispatch(resetState()))
}
