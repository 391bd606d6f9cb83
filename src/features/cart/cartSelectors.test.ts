/*
 * Checks what the cart's selectors make of ids and records that don't match, and that their
 * results keep their identity while nothing changes.
 */
import { addCartTest } from '@/features/cart/cartItemsSlices'
import {
  getCartCount,
  getIsCartEmpty,
  selectCartItemsWithDetailsSortedByUpdatedAt,
  selectTestsWithSelectionStatus,
} from '@/features/cart/cartSelectors'
import { updateCart } from '@/features/cart/newCartSlice'
import { aPatient, bookingStore, FULL_BODY, THYROID, VITAMIN_D } from '@/testing/bookingStore'

test('an id without a record is counted, and not listed', () => {
  const { dispatch, getState } = bookingStore(aPatient('1'), aPatient('2', { isMemberAddedToCart: false }))
  // Test 77 has no record in the store, while the other ids do.
  dispatch(updateCart({ testIds: ['12', '77', '5'], checkupIds: ['12'] }))
  expect(selectCartItemsWithDetailsSortedByUpdatedAt(getState())).toEqual([THYROID, VITAMIN_D, FULL_BODY])
  // Counts go by the ids, so 77 counts as the third test and leaves `undefined` in its place. The
  // second person is outside the order, so one patient remains.
  expect(getCartCount(getState())).toEqual({
    noOfTests: 3,
    noOfCheckups: 1,
    noOfPatients: 1,
    testsArray: [THYROID, undefined, VITAMIN_D],
    checkupsArray: [FULL_BODY],
  })
  // An id alone doesn't fill the cart: with only 77 left, it counts as empty.
  dispatch(updateCart({ testIds: ['77'], checkupIds: [] }))
  expect(getIsCartEmpty(getState())).toBe(true)
})

test('records say where they are, and stay the same while nothing changes', () => {
  const { dispatch, getState } = bookingStore(aPatient('1', { testIds: ['5'], checkupIds: ['12'] }))
  dispatch(updateCart({ testIds: ['5'], checkupIds: ['12'] }))
  // Each stored test is listed, even 12, which neither the cart nor the patient has.
  expect(selectTestsWithSelectionStatus('1')(getState())).toMatchObject([
    { id: '5', isInGlobalCart: true, isInPatientCart: true },
    { id: '12', isInGlobalCart: false, isInPatientCart: false },
  ])
  const forNobody = selectTestsWithSelectionStatus('')
  const before = forNobody(getState())
  expect(before.some(item => item.isInPatientCart)).toBe(false)
  // A record with id 5 is already stored, so `addOne` drops this one despite its new price. The
  // selector must then return the very same array, which `toBe` checks by identity.
  dispatch(addCartTest({ ...VITAMIN_D, discountedPrice: 1 }))
  expect(forNobody(getState())).toBe(before)
})
