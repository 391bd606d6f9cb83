import { getTestsCheckupsNew } from '@/core/api/catalogueApi'
import { UNAVAILABLE } from '@/core/api/catalogueRecords'
import { createNewestRun } from '@/core/newestRun'
import { FULFILLED, PENDING, REJECTED } from '@/core/store/requestStatus'
import type { AppThunk } from '@/core/store/state'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import {
  checkupsSelectors,
  setCartCheckups,
  setCartTests,
  testsSelectors,
} from '@/features/cart/cartItemsSlices'
import type { CartCheckup, CartTest } from '@/features/cart/cartRecords'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { withoutIds } from '@/features/cart/idLists'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import {
  addCartAddress,
  setLoadingStatus,
  setPriceChanges,
  setRemovedItems,
  updateCart,
} from '@/features/cart/newCartSlice'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { updatePatient } from '@/features/cart/patients/patientsSlice'

export const NEW_CART_CONSTANTS = { UNAVAILABLE_TEST: UNAVAILABLE, UNAVAILABLE_CHECKUP: UNAVAILABLE }

type Items = { tests: CartTest[]; checkups: CartCheckup[] }

const repricing = createNewestRun()

/** Re-prices the cart for a city. What changed is recorded, so that the customer can be told. */
export const reconcileData =
  (cityCode: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const signal = repricing.begin()
    const isPending = () => getState().newCart.loadingStatus === PENDING
    const { newCart, cartTests, cartCheckups } = getState()
    if (newCart.selectedAddress?.cityCode !== cityCode) dispatch(addCartAddress({}))
    const asked = { tests: Object.values(cartTests.entities), checkups: Object.values(cartCheckups.entities) }
    if (asked.tests.length + asked.checkups.length === 0) {
      // The overtaken run won't end the loading state any more.
      if (isPending()) dispatch(setLoadingStatus(FULFILLED))
      return
    }

    dispatch(setLoadingStatus(PENDING))
    const offered = await fetchOffered(asked, cityCode).catch(() => undefined)
    // Only the newest city counts. A cart that was reset, by a logout too, waits for no prices.
    if (signal.aborted || !isPending()) return
    if (offered) dispatch(takeOver(asked, offered))
    dispatch(setLoadingStatus(offered ? FULFILLED : REJECTED))
  }

async function fetchOffered({ tests, checkups }: Items, cityCode: string): Promise<Items> {
  // The catalogue searches both kinds of ids, and may find products that aren't in the cart.
  const testIds = tests.flatMap(({ id, velzinTestId = id }) =>
    velzinTestId === id ? id : [id, velzinTestId],
  )
  const checkupIds = checkups.map(checkup => checkup.velzinPackageId ?? '')
  const answer = await getTestsCheckupsNew({ testIds, checkupIds, cityCode })
  if (!answer?.tests || !answer.packages) throw new Error('The catalogue answered without its lists.')
  const { UNAVAILABLE_TEST, UNAVAILABLE_CHECKUP } = NEW_CART_CONSTANTS
  return {
    tests: answer.tests.map(productTestSerializer).filter(({ status }) => status !== UNAVAILABLE_TEST),
    checkups: answer.packages
      .map(productCheckupSerializer)
      .filter(
        ({ status, velzinPackageId = '' }) =>
          status !== UNAVAILABLE_CHECKUP && checkupIds.includes(velzinPackageId),
      ),
  }
}

const takeOver =
  (asked: Items, offered: Items): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    const tests = reprice(testsSelectors.selectAll(state), asked.tests, offered.tests)
    const checkups = reprice(checkupsSelectors.selectAll(state), asked.checkups, offered.checkups)
    const withoutRemoved = ({ testIds, checkupIds }: CartItemIds) => ({
      testIds: withoutIds(testIds, tests.removed),
      checkupIds: withoutIds(checkupIds, checkups.removed),
    })
    dispatch(setCartTests(tests.records))
    dispatch(setCartCheckups(checkups.records))
    dispatch(setPriceChanges({ ...tests.priceChanges, ...checkups.priceChanges }))
    dispatch(setRemovedItems({ tests: tests.removed, checkups: checkups.removed }))
    dispatch(updateCart(withoutRemoved(state.newCart)))
    for (const patient of selectPatientsAddedToCart(state))
      dispatch(updatePatient({ id: patient.id, changes: withoutRemoved(patient) }))
  }

/** Respects changes made while the prices were loading: added items stay, and removed ones aren't reported. */
function reprice<Item extends CartItem>(inCart: Item[], asked: Item[], offered: Item[]) {
  const cartIds = new Set(inCart.map(({ id }) => id))
  const oldItems = asked.filter(({ id }) => cartIds.has(id))
  const oldIds = oldItems.map(({ id }) => id)
  const newItems = new Map(offered.map(item => [item.id, item]))
  const priceChanges = oldItems.flatMap(({ id, discountedPrice: oldPrice }) => {
    const newPrice = newItems.get(id)?.discountedPrice ?? oldPrice
    return newPrice === oldPrice ? [] : [[id, { oldPrice, newPrice }] as const]
  })
  return {
    records: inCart.flatMap(item => (oldIds.includes(item.id) ? (newItems.get(item.id) ?? []) : item)),
    removed: oldIds.filter(id => !newItems.has(id)),
    priceChanges: Object.fromEntries(priceChanges),
  }
}
