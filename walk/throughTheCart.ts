import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { closeSheet, press, see } from './phone/steps'

const ITEMS = [
  productTestSerializer({ id: 40, title: 'Blood count', price: 400, discountedPrice: 349 }),
  productCheckupSerializer({ id: 12, title: 'Vital checkup', discountedPrice: 1999 }),
]

const add = (item: (typeof ITEMS)[number]) =>
  act(async () => void mainStore.dispatch(toggleCartItem({ item })))

/** On a screen with the cart bar: all states of the cart's sheet. The cart is empty before and after. */
export async function throughTheCart() {
  for (const item of ITEMS) await add(item)
  await press('View details')
  await press('Clear Cart')
  await see('1 test & 1 checkup')
  await press('No, Keep')
  for (const { title } of ITEMS) await press(`Remove ${title}`)
  await see('Your cart is empty')
  await closeSheet()
}
