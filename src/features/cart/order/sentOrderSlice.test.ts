/*
 * Checks how long a sent order is still looked for while nobody knows whether it was placed. The
 * tests send orders to a booking store and settle some of them or change the cart, then read
 * `ordersInCart`, which compares the remaining orders with the present patients. The test of the
 * slots looks at the releases that reach the pretended server instead.
 */
import { takeBackRefusedOrder } from '@/features/cart/order/sentOrderOperations'
import { orderSent, orderSettled, ordersInCart, type SentOrder } from '@/features/cart/order/sentOrderSlice'
import { removePatients, updatePatient } from '@/features/cart/patients/patientsSlice'
import { fastStore } from '@/platform/storage/fastStore'
import { afterLeads, aPatient, bookingStore, HELD_SLOT, releasesIn } from '@/testing/bookingStore'
import { restartedStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'

const ASHA = aPatient('1', { memberId: '1', name: 'Asha', testIds: ['5'] })
const RAVI = aPatient('2', { memberId: '2', name: 'Ravi', testIds: ['5', '12'] })

const sentFor = (patient: typeof ASHA, sentAt: number): SentOrder => ({
  ...{ sentAt, testIds: patient.testIds, checkupIds: [], patients: [patient] },
  ...{ contents: [[patient.name]], ordersBefore: ['BLR1'] },
})

test('an order is still looked for when another has been placed since, and is never taken for it', () => {
  const store = bookingStore(ASHA, RAVI)
  // The times must differ, because an order with the same `sentAt` would replace the first one.
  const [first, second] = [sentFor(ASHA, Date.now() - 1), sentFor(RAVI, Date.now())]
  store.dispatch(orderSent(first))
  store.dispatch(orderSent(second))
  store.dispatch(orderSettled({ sentAt: second.sentAt, id: 'BLR2' }))
  // Asha and Ravi share test 5 but not a member id, so her order stays when his is placed. It
  // notes BLR2 as an id that can't be its own.
  expect(ordersInCart(store.getState())).toEqual([{ ...first, ordersBefore: ['BLR1', 'BLR2'] }])
  store.dispatch(removePatients(['1']))
  expect(ordersInCart(store.getState())).toEqual([])
})

test('an order is still looked for when its repetition is refused, but not once that is placed', () => {
  const store = bookingStore(ASHA)
  const [first, second] = [sentFor(ASHA, Date.now() - 1), sentFor(ASHA, Date.now())]
  store.dispatch(orderSent(first))
  store.dispatch(orderSent(second))
  // Without an `id` nothing was placed, so the earlier order stays, with its `ordersBefore`
  // unchanged.
  store.dispatch(orderSettled({ sentAt: second.sentAt }))
  expect(ordersInCart(store.getState())).toEqual([first])
  store.dispatch(orderSent(second))
  // Both orders have test 5 for member 1, so placing the later one settles the earlier one too.
  store.dispatch(orderSettled({ sentAt: second.sentAt, id: 'BLR2' }))
  expect(ordersInCart(store.getState())).toEqual([])
})

test('the slots of a refused order are kept for an earlier one that went out with them, and may still arrive', async () => {
  const requests = pretendServer(() => [200, {}])
  const store = bookingStore(ASHA)
  const slots = [HELD_SLOT]
  const [first, second] = [Date.now() - 1, Date.now()].map(at => ({ ...sentFor(ASHA, at), slots }))
  store.dispatch(orderSent(first!))
  store.dispatch(orderSent(second!))
  store.dispatch(takeBackRefusedOrder(second!))
  await afterLeads()
  expect(releasesIn(requests)).toEqual([])
  store.dispatch(takeBackRefusedOrder(first!))
  await afterLeads()
  expect(releasesIn(requests)).toEqual([['lock-41']])
})

test('an order is still looked for when a typed name is corrected, but not for another person', () => {
  const nila = aPatient('3', { memberId: '', name: 'Nila Iyr', testIds: ['5'] })
  const store = bookingStore(nila)
  store.dispatch(orderSent(sentFor(nila, Date.now())))
  // Nila has no member id, and her name no longer matches the sent one, but her patient id and age
  // still do. The next change alters name and age together, which makes her another person.
  store.dispatch(updatePatient({ id: '3', changes: { name: 'Nila Iyer' } }))
  expect(ordersInCart(store.getState())).toHaveLength(1)
  store.dispatch(updatePatient({ id: '3', changes: { name: 'Kiran', age: '61' } }))
  expect(ordersInCart(store.getState())).toEqual([])
})

test('an order that an older version of the app has sent is looked for until its visit', () => {
  bookingStore(ASHA)
  const order = { testIds: ['5'], checkupIds: [], slots: [HELD_SLOT], contents: [['asha', 'vitamin d']] }
  // The old format has neither a time nor member ids. The order is read with `sentAt` 0, and its
  // patient is recognised by the name alone.
  fastStore.setText('sentOrder', JSON.stringify({ version: 1, state: { order } }))
  const store = restartedStore()
  expect(ordersInCart(store.getState())).toMatchObject([{ contents: order.contents }])
  // A day after `sentAt` 0 is long past, so only the slot's time has kept the order fresh until
  // now.
  jest.useFakeTimers({ now: new Date('2030-01-07T02:31:00Z') })
  expect(ordersInCart(store.getState())).toEqual([])
})
