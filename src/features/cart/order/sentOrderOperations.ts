import { areSlotsSent, releaseSlots } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { recordsOf, setCartCheckups, setCartTests } from '@/features/cart/cartItemsSlices'
import {
  removeCheckupsFromPatientAndPossiblyGlobalCart,
  removeTestsFromPatientAndPossiblyGlobalCart,
} from '@/features/cart/cartOperations'
import { withoutIds } from '@/features/cart/idLists'
import { updateCreateAppLead, updateLead } from '@/features/cart/lead/updateLead'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import { resetState, updateCart } from '@/features/cart/newCartSlice'
import type { SentOrder } from '@/features/cart/order/sentOrderSlice'
import { isSamePerson, orderSettled } from '@/features/cart/order/sentOrderSlice'
import { createUpdateMembersToBackend } from '@/features/cart/patients/createUpdateMembersToBackend'
import { removePatientFromCart } from '@/features/cart/patients/patientOperations'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

/** The cart gets a refused order's slots back. If the cart has other slots by now, the scheduler gets them back. */
export const takeBackRefusedOrder =
  ({ sentAt, slots }: SentOrder): AppThunk =>
  (dispatch, getState) => {
    dispatch(orderSettled({ sentAt }))
    const state = getState()
    // An earlier order may have gone out with the same slots, and may still arrive.
    if (slots !== state.newCart.slotDetails && !areSlotsSent(state, slots)) releaseSlots(slots)
  }

/** Removes the ordered items from the cart. Items that the customer has added since then stay. */
export const removeOrderedItems =
  (ordered: CartItemIds): AppThunk =>
  (dispatch, getState) => {
    const { newCart, cartTests, cartCheckups } = getState()
    const testIds = withoutIds(newCart.testIds, ordered.testIds)
    const checkupIds = withoutIds(newCart.checkupIds, ordered.checkupIds)
    dispatch(resetState())
    if (testIds.length + checkupIds.length === 0) return
    dispatch(setCartTests(recordsOf(testIds, cartTests.entities)))
    dispatch(setCartCheckups(recordsOf(checkupIds, cartCheckups.entities)))
    dispatch(updateCart({ testIds, checkupIds }))
    dispatch(updateLead())
  }

/** For an order that is found later. The cart may hold other tests by then, or the same ones for somebody else. */
export const removeFoundOrder =
  (sent: SentOrder): AppThunk =>
  (dispatch, getState) => {
    const people = selectPatientsAddedToCart(getState()).map(patient => {
      const ordered = sent.patients.filter(person => isSamePerson(person, patient))
      const testIds = patient.testIds.filter(id => ordered.some(person => person.testIds.includes(id)))
      const checkupIds = patient.checkupIds.filter(id =>
        ordered.some(person => person.checkupIds.includes(id)),
      )
      const keepsNone =
        testIds.length === patient.testIds.length && checkupIds.length === patient.checkupIds.length
      return { patient, testIds, checkupIds, keepsNone }
    })

    const leaving = people.flatMap(({ patient, keepsNone }) => (keepsNone ? patient : []))
    dispatch(createUpdateMembersToBackend({ patients: leaving }))
    if (leaving.length === people.length) {
      dispatch(updateCreateAppLead({ markAsOrdered: true }))
      return dispatch(removeOrderedItems(sent))
    }
    for (const { patient, testIds, checkupIds, keepsNone } of people) {
      const { id } = patient
      if (testIds.length > 0) dispatch(removeTestsFromPatientAndPossiblyGlobalCart(id, testIds))
      if (checkupIds.length > 0) dispatch(removeCheckupsFromPatientAndPossiblyGlobalCart(id, checkupIds))
      if (keepsNone) dispatch(removePatientFromCart(id))
    }
  }
