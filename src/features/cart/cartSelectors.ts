import { createSelector } from '@reduxjs/toolkit'
import type { RootState } from '@/core/store/state'
import type { CartItem, ItemType } from '@/features/cart/cartItemsSlices'
import { checkupsSelectors, recordsOf, testsSelectors } from '@/features/cart/cartItemsSlices'
import { isMarkedDuplicate } from '@/features/cart/patients/duplicates'
import {
  selectPatientCheckupIds,
  selectPatientDeDupInformation,
  selectPatientsAddedToCart,
  selectPatientTestIds,
} from '@/features/cart/patients/patientSelectors'

export const selectGlobalCartTestIds = (state: RootState) => state.newCart.testIds
export const selectGlobalCartCheckupIds = (state: RootState) => state.newCart.checkupIds
export const selectHasCheckups = (state: RootState) => state.newCart.checkupIds.length > 0
export const getSelectedDoctor = (state: RootState) => state.newCart.selectedDoctor
export const getAdditionalNotes = (state: RootState) => state.newCart.additionalNotes

const selectTests = testsSelectors.selectEntities
const selectCheckups = checkupsSelectors.selectEntities

/** The tests, then the checkups, each in the order of adding. An item counts once its record is there. */
export const selectCartItemsWithDetailsSortedByUpdatedAt = createSelector(
  [selectGlobalCartTestIds, selectGlobalCartCheckupIds, selectTests, selectCheckups],
  (testIds, checkupIds, tests, checkups): CartItem[] => [
    ...recordsOf(testIds, tests),
    ...recordsOf(checkupIds, checkups),
  ],
)

export const getIsCartEmpty = (state: RootState) =>
  selectCartItemsWithDetailsSortedByUpdatedAt(state).length === 0

const countPatients = (state: RootState) => selectPatientsAddedToCart(state).length

/** Counts ids: one without a record leaves a gap in its list. */
export const getCartCount = createSelector(
  [selectGlobalCartTestIds, selectGlobalCartCheckupIds, selectTests, selectCheckups, countPatients],
  (testIds, checkupIds, tests, checkups, noOfPatients) => ({
    noOfTests: testIds.length,
    noOfCheckups: checkupIds.length,
    noOfPatients,
    testsArray: testIds.map(id => tests[id]),
    checkupsArray: checkupIds.map(id => checkups[id]),
  }),
)

export const isFastingRequiredForCurrentCartItems = createSelector(
  [testsSelectors.selectAll, checkupsSelectors.selectAll],
  (tests, checkups) => [...tests, ...checkups].some(item => item.isFastingRequired),
)

const KINDS = {
  test: { records: selectTests, cartIds: selectGlobalCartTestIds, patientIds: selectPatientTestIds },
  checkup: {
    records: selectCheckups,
    cartIds: selectGlobalCartCheckupIds,
    patientIds: selectPatientCheckupIds,
  },
}

/** Whether an item is in the cart or, if there is a patient, in the patient's list. */
export function selectIsInCart(state: RootState, type: ItemType, id: string, patientId?: string) {
  const { records, cartIds, patientIds } = KINDS[type]
  const ids = patientId ? patientIds(state, patientId) : cartIds(state)
  return ids.includes(id) && id in records(state)
}

const withSelectionStatus =
  <Item extends CartItem>(type: Item['type'], selectAll: (state: RootState) => Item[]) =>
  (patientId = '') =>
    createSelector(
      [selectAll, KINDS[type].cartIds, (state: RootState) => KINDS[type].patientIds(state, patientId)],
      (items: Item[], cartIds: string[], patientIds: string[]) =>
        items.map(item => ({
          ...item,
          isInGlobalCart: cartIds.includes(item.id),
          isInPatientCart: patientIds.includes(item.id),
        })),
    )

// These three make a selector for one patient. The app doesn't use the first two at present.

export const selectTestsWithSelectionStatus = withSelectionStatus('test', testsSelectors.selectAll)
export const selectCheckupsWithSelectionStatus = withSelectionStatus('checkup', checkupsSelectors.selectAll)

export const selectCartItemsForPatient = (patientId: string) =>
  createSelector(
    [
      (state: RootState) => selectPatientTestIds(state, patientId),
      (state: RootState) => selectPatientCheckupIds(state, patientId),
      (state: RootState) => selectPatientDeDupInformation(state, patientId).duplicateMap,
      selectTests,
      selectCheckups,
    ],
    (testIds, checkupIds, duplicateMap, tests, checkups): (CartItem & { isDuplicate?: true })[] =>
      [...recordsOf(testIds, tests), ...recordsOf(checkupIds, checkups)].map(item =>
        isMarkedDuplicate(duplicateMap, item) ? { ...item, isDuplicate: true } : item,
      ),
  )

// The changes of the last re-pricing, until the customer has been told.

export const didPriceChange = ({ newCart }: RootState) => Object.keys(newCart.priceChanges).length > 0

export const didItemsGotRemoved = ({ newCart: { removedItems } }: RootState) =>
  removedItems.tests.length + removedItems.checkups.length > 0
