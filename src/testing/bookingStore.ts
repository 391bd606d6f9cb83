import { addCartCheckup, addCartTest } from '@/features/cart/cartItemsSlices'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { updateCart } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addPatient } from '@/features/cart/patients/patientsSlice'
import { freshStore } from '@/testing/freshStore'
import type { SentRequest } from '@/testing/pretendedServer'

export const VITAMIN_D = productTestSerializer({
  id: 5,
  testName: 'Vitamin D',
  consumerPrice: 500,
  price: 800,
})
export const THYROID = productTestSerializer({ id: 12, testName: 'Thyroid', consumerPrice: 300, price: 400 })
/** A checkup with the same number as the thyroid test. */
export const FULL_BODY = productCheckupSerializer({
  id: 12,
  packageName: 'Full body',
  consumerPrice: 2000,
  price: 3000,
})

export const HELD_SLOT = { slot_id: 41, token: 'lock-41', slot_datetime: '2030-01-07T02:30:00' }

/** Somebody who takes part in the order. */
export const aPatient = (id: string, fields: Partial<CartPatient> = {}): CartPatient => ({
  ...newPatient({ id }, ''),
  isMemberAddedToCart: true,
  ...fields,
})

/** A store with the three items above in the cart, and with these patients. */
export function bookingStore(...patients: CartPatient[]) {
  const store = freshStore()
  store.dispatch(updateCart({ testIds: [VITAMIN_D.id, THYROID.id], checkupIds: [FULL_BODY.id] }))
  store.dispatch(addCartTest(VITAMIN_D))
  store.dispatch(addCartTest(THYROID))
  store.dispatch(addCartCheckup(FULL_BODY))
  patients.forEach(patient => store.dispatch(addPatient(patient)))
  return store
}

const nextFrame = () => new Promise(requestAnimationFrame)

/** Leads leave after the next frame; two frames later the pretended server has answered them. */
export async function afterLeads() {
  await nextFrame()
  await nextFrame()
  await nextFrame()
}

export const partsOf = (form: unknown) =>
  [...(form as FormData)].map(([name, value]) => [name, String(value)])

export const leadsIn = (sent: SentRequest[]): Record<string, string>[] =>
  sent
    .filter(({ address }) => address.endsWith('/customer/lead/'))
    .map(({ body }) => Object.fromEntries(partsOf(body)))

/** The tokens of each request that gave slots back. */
export const releasesIn = (sent: SentRequest[]) =>
  sent
    .filter(({ method, address }) => method === 'PATCH' && address.endsWith('/lock/slot/multiple'))
    .map(({ body }) => (body as { token?: string }[]).map(({ token }) => token))
