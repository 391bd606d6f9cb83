/*
 * Toggles items in a store and checks that all places agree afterwards: the cart's ids, the
 * records, each person's ids, the toast, the lead and the release of the held slot. The lists
 * change at once and are read straight after the dispatch. Toasts and requests come later, so the
 * tests await `afterLeads` before they look at them. A pretended server answers each request with
 * 200.
 */
import { Toast } from '@/core/messages/toast'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { selectIsInCart } from '@/features/cart/cartSelectors'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import {
  afterLeads,
  aPatient,
  bookingStore,
  FULL_BODY,
  HELD_SLOT,
  leadsIn,
  releasesIn,
  THYROID,
  VITAMIN_D,
} from '@/testing/bookingStore'
import { pretendServer } from '@/testing/pretendedServer'

/**
 * Neither test 8 nor checkup 9 is in the family's cart, so the first toggle of either adds it.
 */
const IRON = { ...VITAMIN_D, id: '8' }
const HEART = { ...FULL_BODY, id: '9' }

/**
 * One silent mock serves the whole file, so its calls must be cleared before each test to be
 * counted.
 */
const showToast = jest.spyOn(Toast, 'show').mockImplementation()
beforeEach(() => showToast.mockClear())

/**
 * The cart starts with tests 5 and 12 and checkup 12. The first two people are in the order; Mohan
 * isn't, so his lists must stay empty. Only Asha has test 12, while both have test 5, which makes
 * the difference when an item is removed for Asha alone. The held slot gives each change something
 * to release.
 */
function family() {
  const store = bookingStore(
    aPatient('1', { name: 'Asha', testIds: ['5', '12'], checkupIds: ['12'] }),
    aPatient('2', { testIds: ['5'] }),
    aPatient('3', { name: 'Mohan', isMemberAddedToCart: false }),
  )
  store.dispatch(updateBookedSlotDetails([HELD_SLOT]))
  return store
}

/**
 * Tests 5 and 12 with checkup 12 become `5,12|12`, and two empty lists become `|`.
 */
const written = (testIds: string[], checkupIds: string[]) => `${testIds.join()}|${checkupIds.join()}`

// Lists are written "tests|checkups": the cart's first, then those of the three people.
test.each<[string, CartItem, string | undefined, string[]]>([
  ['Test added to the cart', IRON, undefined, ['5,12,8|12', '5,12,8|12', '5,8|', '|']],
  ['Test removed from the cart', THYROID, undefined, ['5|12', '5|12', '5|', '|']],
  ['Checkup added to the cart', HEART, undefined, ['5,12|12,9', '5,12|12,9', '5|9', '|']],
  ['Checkup removed from the cart', FULL_BODY, undefined, ['5,12|', '5,12|', '5|', '|']],
  ["Test added to the Asha's cart", IRON, '1', ['5,12,8|12', '5,12,8|12', '5|', '|']],
  ["Test removed from the Asha's cart", VITAMIN_D, '1', ['5,12|12', '12|12', '5|', '|']],
  ["Test removed from the Asha's cart", THYROID, '1', ['5|12', '5|12', '5|', '|']],
  ["Checkup removed from the Asha's cart", FULL_BODY, '1', ['5,12|', '5,12|', '5|', '|']],
  ['Checkup added to the cart', FULL_BODY, '2', ['5,12|12', '5,12|12', '5|12', '|']],
])('%#: %s', async (toast, item, memberId, lists) => {
  const { dispatch, getState } = family()
  const sent = pretendServer(() => [200, {}])
  dispatch(toggleCartItem({ item, memberId }))

  const { newCart, cartTests, cartCheckups } = getState()
  // The cart and each person have the same two id fields, so all four can be written in the same
  // way.
  const holders = [newCart, ...selectAllPatients(getState())]
  expect(holders.map(({ testIds, checkupIds }) => written(testIds, checkupIds))).toEqual(lists)
  // The records must have the same ids as the cart, in the same order.
  expect(written(cartTests.ids, cartCheckups.ids)).toBe(lists[0])

  await afterLeads()
  expect(showToast.mock.calls).toMatchObject([[{ text1: toast }]])
  expect(leadsIn(sent)).toHaveLength(1)
  // One toggle releases the held slot exactly once, and the slot is gone from the state, too.
  expect(releasesIn(sent)).toEqual([['lock-41']])
  expect(getState().newCart.slotDetails).toBeUndefined()
})

test('an item stays in the cart while a person outside the order has it', async () => {
  const { dispatch, getState } = bookingStore(
    aPatient('1', { testIds: ['5'] }),
    aPatient('2', { testIds: ['5'], isMemberAddedToCart: false }),
  )
  dispatch(toggleCartItem({ item: VITAMIN_D, memberId: '1' }))
  // Person 1 no longer has the test, but person 2 does, so it is still in the cart as a whole.
  expect(selectIsInCart(getState(), 'test', '5', '1')).toBe(false)
  expect(selectIsInCart(getState(), 'test', '5')).toBe(true)
  // Lets this tap's lead finish before the next test starts.
  await afterLeads()
})

test('each tap is told in the next frame, with the cart as that tap left it', async () => {
  const { dispatch } = family()
  const sent = pretendServer(() => [200, {}])
  const heard: unknown[] = []
  // Notes the latest toast at the moment of the call, which proves that the toast is shown before
  // `onChanged` runs.
  const onChanged = (wasAdded: boolean) => heard.push([wasAdded, showToast.mock.lastCall?.[0].text1])
  dispatch(toggleCartItem({ item: IRON, onChanged }))
  dispatch(toggleCartItem({ item: IRON, onChanged }))
  // Both taps are already in the state here, yet nothing has been told so far.
  expect(showToast).not.toHaveBeenCalled()

  await afterLeads()
  expect(heard).toEqual([
    [true, 'Test added to the cart'],
    [false, 'Test removed from the cart'],
  ])
  const leads = leadsIn(sent)
  // The first lead still has iron, although the second tap took it out before any lead was sent.
  // The quotes belong to the match, so an id such as 18 wouldn't count.
  expect(leads.map(lead => lead.test_list?.includes('"8"'))).toEqual([true, false])
  expect(leads[0]?.slot_details).toContain('08:00 AM')
})
