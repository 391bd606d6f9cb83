import type { RootState } from '@/core/store/state'

/** An item counts once its record is there. */
export const getIsCartEmpty = ({ newCart, cartTests, cartCheckups }: RootState) =>
  !newCart.testIds.some(id => cartTests.entities[id]) &&
  !newCart.checkupIds.some(id => cartCheckups.entities[id])

// What the last re-pricing did, until the customer has been told.

export const didPriceChange = ({ newCart }: RootState) => Object.keys(newCart.priceChanges).length > 0

export const didItemsGotRemoved = ({ newCart: { removedItems } }: RootState) =>
  removedItems.tests.length + removedItems.checkups.length > 0
