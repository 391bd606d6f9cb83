import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { productTestSerializer } from '@/features/cart/cartRecords'
import { resetState } from '@/features/cart/newCartSlice'
import { initializePatients } from '@/features/cart/patients/patientsSlice'
import { selectAddress } from '@/features/cart/selectAddress'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { POSITIONS } from '../services/data/knownCustomers'
import { company } from './phone/company'
import { closeSheet, press, see, settle } from './phone/steps'

export const TWO_VISITS = [
  productTestSerializer({ id: 30, title: 'Fasting sugar', discountedPrice: 99 }),
  productTestSerializer({ id: 103, title: 'Protein in urine', discountedPrice: 399 }),
]

const HOME = { id: 3001, label: 'home', address: '14', cityCode: 'BLR', ...POSITIONS.bengaluru }

/** Puts an order into the store, with its patient and its address. Its two visits are chosen by hand. */
export const prepareTwoVisits = (items = TWO_VISITS) =>
  act(async () => {
    const { dispatch } = mainStore
    dispatch(resetState())
    for (const item of items) dispatch(toggleCartItem({ item }))
    const members = [{ id: 2001, name: 'Meera', gender: 'f' as const, dob: '1988-04-17' }]
    dispatch(initializePatients({ members, cartTestIds: items.map(({ id }) => id), cartCheckupIds: [] }))
    dispatch(selectAddress(HOME))
  })

const DAY = /^\w+day \d\d [A-Z]{3}$/
const TIME = /^\d\d:\d\d [AP]M$/

/** On the slot screen: the reason, the instant card, both visits, a lock that fails and one that holds. */
export async function throughSlots() {
  await press('See Why?')
  await see('Why multiple collections?')
  await closeSheet()
  await press(/^INSTANT/, 'radio')
  await see('Selected slot:')
  await chooseBothVisits()
  company.faults.add({
    path: '/task/lock/slot/multiple',
    method: 'POST',
    harm: { kind: 'refused', status: 404 },
    times: 1,
  })
  await press('Confirm Slot')
  await press('Book another slot')
  // Both times are still offered, and stay chosen.
  await settle()
  await press('Confirm Slot')
  await see('Review your order')
  await act(async () => void mainStore.dispatch(resetState()))
}

async function chooseBothVisits() {
  await press(DAY, 'radio')
  await settle()
  await press(TIME, 'radio')
  await press('Select Next Slot')
  await see('Confirm Slot')
  await press(TIME, 'radio')
}
