import { getTestsCheckupsNew } from '@/core/api/catalogueApi'
import { UNAVAILABLE } from '@/core/api/catalogueRecords'
import { withinLimit } from '@/core/http/keepTrying'
import { createNewestRun } from '@/core/newestRun'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { FULFILLED, PENDING, REJECTED } from '@/core/store/requestStatus'
import type { AppThunk, RootState } from '@/core/store/state'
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
import { ordersInCart } from '@/features/cart/order/sentOrderSlice'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { updatePatient } from '@/features/cart/patients/patientsSlice'

export const NEW_CART_CONSTANTS = { UNAVAILABLE_TEST: UNAVAILABLE, UNAVAILABLE_CHECKUP: UNAVAILABLE }

type Items = { tests: CartTest[]; checkups: CartCheckup[] }

const itemsOf = ({ cartTests, cartCheckups }: RootState): Items => ({
  tests: Object.values(cartTests.entities),
  checkups: Object.values(cartCheckups.entities),
})
const isEmpty = ({ tests, checkups }: Items) => tests.length + checkups.length === 0

const repricing = createNewestRun()
/** The city whose prices the cart needs, the signal of its run, and whether the cart had prices of this city before. */
let newest = { cityCode: '', signal: repricing.begin(), isSameCity: false }

const NEXT_TRIES_AFTER_MS = [1_000, 3_000]
/** Nobody waits longer than this for the prices. If they come later, they are still used. */
const LONGEST_WAIT_MS = 10_000
const LONGEST_LAST_WAIT_MS = 5_000

/** Prices the cart again for a city. It records the changes, so that the customer can be told. */
export const reconcileData =
  (cityCode: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const signal = repricing.begin()
    newest = { cityCode, signal, isSameCity: false }
    const isPending = () => getState().newCart.loadingStatus === PENDING
    if (getState().newCart.selectedAddress?.cityCode !== cityCode) dispatch(addCartAddress({}))
    if (isEmpty(itemsOf(getState()))) {
      // This run has ended the last one, which can't end the loading state any more.
      if (isPending()) dispatch(setLoadingStatus(FULFILLED))
      return
    }

    dispatch(setLoadingStatus(PENDING))
    const run = newest
    const ask = () => dispatch(fetchPrices(run))
    await withinLimit(askRepeatedly(ask), LONGEST_WAIT_MS)
    if (!signal.aborted && isPending()) dispatch(setLoadingStatus(REJECTED))
  }

/** Asks once more for missing prices. Only the caller waits for them. The address and the slots stay. */
export const fetchMissingPrices = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().newCart.loadingStatus === REJECTED)
    await withinLimit(dispatch(fetchPrices(newest)), LONGEST_LAST_WAIT_MS)
}

/**
 * For prices that are old by now. They stay on screen until the new ones have come. Meanwhile they count as missing, so
 * nothing waits for them but the pricing of an order.
 */
export const renewPrices = (): AppThunk => (dispatch, getState) => {
  const state = getState()
  const { loadingStatus } = state.newCart
  if (loadingStatus === PENDING || !newest.cityCode || isEmpty(itemsOf(state))) return
  if (loadingStatus !== REJECTED) {
    newest = { ...newest, isSameCity: true }
    dispatch(setLoadingStatus(REJECTED))
  }
  // While an order is on its way, the customer stays with it. The next pricing of an order asks for the prices then.
  const isOrdered = () => ordersInCart(getState()).length > 0
  void askRepeatedly(async () => isOrdered() || dispatch(fetchPrices(newest)))
}

async function askRepeatedly(ask: () => Promise<boolean>) {
  for (const pauseMs of NEXT_TRIES_AFTER_MS) {
    if (await ask()) return true
    await new Promise<void>(resolve => setTimeout(resolve, pauseMs))
  }
  return ask()
}

/** Returns whether no other request is needed. */
const fetchPrices =
  ({ cityCode, signal, isSameCity }: typeof newest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Only the first answer for the newest city counts. After a reset or a logout, the cart needs no prices.
    const areMissing = () =>
      !signal.aborted && [PENDING, REJECTED].some(status => status === getState().newCart.loadingStatus)
    const asked = itemsOf(getState())
    const askedAt = Date.now()
    if (!areMissing() || isEmpty(asked)) return true
    const offered = await fetchOffered(asked, cityCode).catch(() => undefined)
    if (!areMissing()) return true
    // An item that was added meanwhile has an old price, too. So the next answer counts, which has them all.
    const known: CartItem[] = [...asked.tests, ...asked.checkups]
    const { tests, checkups } = itemsOf(getState())
    const isComplete = [...tests, ...checkups].every(item => known.includes(item))
    if (!offered || (isSameCity && !isComplete)) return false
    // The cart was sent as an order meanwhile. If that fails, the prices are still missing.
    if (ordersInCart(getState()).some(order => order.sentAt >= askedAt)) return true
    dispatch(takeOver(asked, offered, isSameCity))
    dispatch(setLoadingStatus(FULFILLED))
    return true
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
  (asked: Items, offered: Items, isSameCity: boolean): AppThunk =>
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
    // The customer may not have been told of the last changes yet.
    const untoldPrices = isSameCity ? state.newCart.priceChanges : {}
    dispatch(setPriceChanges({ ...untoldPrices, ...tests.priceChanges, ...checkups.priceChanges }))
    const hasRemoved = tests.removed.length + checkups.removed.length > 0
    const { removedItems } = state.newCart
    const untold = removedItems.isSameCity ? removedItems : { tests: [], checkups: [] }
    dispatch(
      setRemovedItems({
        tests: [...untold.tests, ...tests.removed],
        checkups: [...untold.checkups, ...checkups.removed],
        ...((hasRemoved ? isSameCity : removedItems.isSameCity) && { isSameCity: true }),
      }),
    )
    dispatch(updateCart(withoutRemoved(state.newCart)))
    for (const patient of selectPatientsAddedToCart(state))
      dispatch(updatePatient({ id: patient.id, changes: withoutRemoved(patient) }))
    // If there are several visits, the order may need fewer now. One visit is always needed.
    const hasSeveralVisits = (state.newCart.slotDetails ?? []).length > 1
    if (hasSeveralVisits && hasRemoved) void dispatch(unLockSlotsAction())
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
