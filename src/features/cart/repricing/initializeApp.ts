import { UNAVAILABLE } from '@/core/api/catalogueRecords'
import { getTestsCheckupsNew } from '@/core/api/endpointCatalogue'
import { FULFILLED, PENDING, REJECTED } from '@/core/store/requestStatus'
import { currentSession } from '@/core/store/session'
import type { AppThunk } from '@/core/store/state'
import { setCartCheckups, setCartTests } from '@/features/cart/cartItemsSlices'
import {
  addCartAddress,
  setLoadingStatus,
  setPriceChanges,
  setRemovedItems,
  updateCart,
} from '@/features/cart/newCartSlice'
import { patientsSelectors, updatePatient } from '@/features/cart/patients/patientsSlice'
import type { CartCheckup, CartTest } from '@/features/catalogue/cartRecords'
import { productCheckupSerializer, productTestSerializer } from '@/features/catalogue/cartRecords'

type Items = { tests: CartTest[]; checkups: CartCheckup[] }

let lastRun = 0

/** Re-prices the cart for a city. What changed is recorded, so that the customer can be told. */
export const initializeApp =
  (cityCode: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { newCart, cartTests, cartCheckups } = getState()
    if (newCart.selectedAddress?.cityCode !== cityCode) dispatch(addCartAddress({}))
    const before = {
      tests: Object.values(cartTests.entities),
      checkups: Object.values(cartCheckups.entities),
    }
    if (before.tests.length + before.checkups.length === 0) return

    const run = (lastRun += 1)
    const session = currentSession()
    dispatch(setLoadingStatus(PENDING))
    const offered = await fetchOffered(before, cityCode).catch(() => undefined)
    // Only the newest city counts, and the cart of a customer who has left must not fill again.
    if (run !== lastRun || session !== currentSession()) return
    if (offered) dispatch(takeOver(before, offered))
    dispatch(setLoadingStatus(offered ? FULFILLED : REJECTED))
  }

async function fetchOffered({ tests, checkups }: Items, cityCode: string): Promise<Items> {
  const testIds = tests.map(test => test.id)
  const checkupIds = checkups.map(checkup => checkup.velzinPackageId ?? '')
  const answer = await getTestsCheckupsNew({ testIds, checkupIds, cityCode })
  if (!answer?.tests || !answer.packages) throw new Error('The catalogue answered without its lists.')
  return {
    tests: answer.tests
      .map(productTestSerializer)
      .filter(test => test.status !== UNAVAILABLE && testIds.includes(test.id)),
    checkups: answer.packages
      .map(productCheckupSerializer)
      .filter(
        ({ status, velzinPackageId = '' }) => status !== UNAVAILABLE && checkupIds.includes(velzinPackageId),
      ),
  }
}

const takeOver =
  (before: Items, offered: Items): AppThunk =>
  (dispatch, getState) => {
    const state = getState()
    const tests = compare(before.tests, offered.tests)
    const checkups = compare(before.checkups, offered.checkups)
    const withoutRemoved = ({ testIds, checkupIds }: { testIds: string[]; checkupIds: string[] }) => ({
      testIds: testIds.filter(id => !tests.removed.includes(id)),
      checkupIds: checkupIds.filter(id => !checkups.removed.includes(id)),
    })
    dispatch(setCartTests(tests.reprice(Object.values(state.cartTests.entities))))
    dispatch(setCartCheckups(checkups.reprice(Object.values(state.cartCheckups.entities))))
    dispatch(setPriceChanges({ ...tests.priceChanges, ...checkups.priceChanges }))
    dispatch(setRemovedItems({ tests: tests.removed, checkups: checkups.removed }))
    dispatch(updateCart(withoutRemoved(state.newCart)))
    for (const patient of patientsSelectors.selectAll(state))
      if (patient.isMemberAddedToCart)
        dispatch(updatePatient({ id: patient.id, changes: withoutRemoved(patient) }))
  }

function compare<Item extends CartTest | CartCheckup>(before: Item[], offered: Item[]) {
  const newItems = new Map(offered.map(item => [item.id, item]))
  const oldIds = new Set(before.map(item => item.id))
  const changed = before.flatMap(({ id, discountedPrice: oldPrice }) => {
    const newPrice = newItems.get(id)?.discountedPrice ?? oldPrice
    return newPrice === oldPrice ? [] : [[id, { oldPrice, newPrice }] as const]
  })
  return {
    removed: [...oldIds].filter(id => !newItems.has(id)),
    priceChanges: Object.fromEntries(changed),
    /** Items that the customer added while the prices were on their way stay as they are. */
    reprice: (items: Item[]) =>
      items.flatMap(item => (oldIds.has(item.id) ? (newItems.get(item.id) ?? []) : item)),
  }
}
