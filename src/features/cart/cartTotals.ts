import { createSelector } from '@reduxjs/toolkit'
import { addRupees } from '@/core/addRupees'
import type { RootState } from '@/core/store/state'
import { checkupsSelectors, recordsOf, testsSelectors } from '@/features/cart/cartItemsSlices'
import { duplicateMapOf, isMarkedDuplicate } from '@/features/cart/patients/duplicates'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

/** An item that is booked for two people stands here twice. */
const selectItemsToPay = createSelector(
  [selectPatientsAddedToCart, testsSelectors.selectEntities, checkupsSelectors.selectEntities],
  (patients, tests, checkups) =>
    patients.flatMap(({ testIds, checkupIds, duplicates }) => {
      const duplicateMap = duplicateMapOf(duplicates)
      const items = [...recordsOf(testIds, tests), ...recordsOf(checkupIds, checkups)]
      return items.filter(item => !isMarkedDuplicate(duplicateMap, item))
    }),
)

const totalOf = (price: 'price' | 'discountedPrice') =>
  createSelector([selectItemsToPay], items => addRupees(items.map(item => item[price])))

// The total price of the items. When the company has priced the order, screens show its prices instead.
export const getMembersTotalPrice = totalOf('discountedPrice')
export const getMembersTotalStrikeOffPrice = totalOf('price')

/** The prices that member details showed. If another city or item has changed the total since then, the cart's own. */
export const selectOrderPrices = createSelector(
  [
    (state: RootState) => state.newCart.cartEstimationDetails,
    getMembersTotalPrice,
    getMembersTotalStrikeOffPrice,
  ],
  (noted, price, strikeOffPrice) =>
    noted.cartPrice === price
      ? { price: noted.totalMembersPrice, strikeOffPrice: noted.totalMembersStrikeOffPrice }
      : { price, strikeOffPrice },
)
