/*
 * Carries each change of the cart through the cart's ids, the patients' ids and the records, and
 * then reports it with `updateLead`. Four curried functions hold the order of the steps: adding or
 * removing, for everybody in the order or for one patient. `TESTS` and `CHECKUPS` supply the
 * actions, so both kinds take the same steps, and `changeCart` picks the right function for a
 * single item. The release of slots is started but not awaited, so no later step waits for it.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import type { CartItem, ItemType } from '@/features/cart/cartItemsSlices'
import { removeCartCheckups, removeCartTests } from '@/features/cart/cartItemsSlices'
import { updateLead } from '@/features/cart/lead/updateLead'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import {
  addCheckupsToCart,
  addTestsToCart,
  removeCheckupsFromCart,
  removeTestsFromCart,
} from '@/features/cart/newCartSlice'
import { selectAllPatients, selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import {
  addCheckupsToPatient,
  addTestsToPatient,
  removeCheckupsFromPatient,
  removeTestsFromPatient,
} from '@/features/cart/patients/patientsSlice'

// These keep the cart's ids, the patients' ids and the records in step. The caller stores the record of an added item.
// Each function releases the held slots, since other items may need more or fewer visits.

type Kind = {
  type: ItemType
  /**
   * Names the id list of this kind; `removeForOne` reads it from each patient.
   */
  field: keyof CartItemIds
  addToCart(ids: string[]): UnknownAction
  removeFromCart(ids: string[]): UnknownAction
  removeRecords(ids: string[]): UnknownAction
  addToPatient(patientId: string, ids: string[]): UnknownAction
  removeFromPatient(patientId: string, ids: string[]): UnknownAction
}

const TESTS: Kind = {
  type: 'test',
  field: 'testIds',
  addToCart: addTestsToCart,
  removeFromCart: removeTestsFromCart,
  removeRecords: removeCartTests,
  // The patients' actions take one object, whose list is named differently for each kind. These
  // wrappers give both kinds the same two arguments.
  addToPatient: (patientId, testIds) => addTestsToPatient({ patientId, testIds }),
  removeFromPatient: (patientId, testIds) => removeTestsFromPatient({ patientId, testIds }),
}

const CHECKUPS: Kind = {
  type: 'checkup',
  field: 'checkupIds',
  addToCart: addCheckupsToCart,
  removeFromCart: removeCheckupsFromCart,
  removeRecords: removeCartCheckups,
  addToPatient: (patientId, checkupIds) => addCheckupsToPatient({ patientId, checkupIds }),
  removeFromPatient: (patientId, checkupIds) => removeCheckupsFromPatient({ patientId, checkupIds }),
}

const addForAll =
  (kind: Kind) =>
  (ids: string[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(kind.addToCart(ids))
    void dispatch(unLockSlotsAction())
    // Only patients in the order get the items: if 1 and 2 are in it and 3 isn't, 3 keeps its
    // lists as they are.
    for (const { id } of selectPatientsAddedToCart(getState())) dispatch(kind.addToPatient(id, ids))
    // Comes last, when the cart and the patients both have the items, so the lead isn't started
    // from half-changed lists.
    dispatch(updateLead({ type: kind.type, change: 'add' }))
  }

const removeForAll =
  (kind: Kind) =>
  (ids: string[]): AppThunk =>
  (dispatch, getState) => {
    // The ids go before their records, so the cart has no id without its record between the two
    // dispatches.
    dispatch(kind.removeFromCart(ids))
    dispatch(kind.removeRecords(ids))
    void dispatch(unLockSlotsAction())
    // The patients are read once, before the loop, so the dispatches inside it don't disturb the
    // iteration.
    for (const { id } of selectPatientsAddedToCart(getState())) dispatch(kind.removeFromPatient(id, ids))
    dispatch(updateLead({ type: kind.type, change: 'remove' }))
  }

const addForOne =
  (kind: Kind) =>
  (patientId: string, ids: string[]): AppThunk =>
  dispatch => {
    dispatch(kind.addToPatient(patientId, ids))
    // The cart may already have the item through another patient. Its list then stays the same,
    // without a duplicate.
    dispatch(kind.addToCart(ids))
    void dispatch(unLockSlotsAction())
    // The patient's id goes along only in the two functions for one patient, so the lead can tell
    // them from a change for everybody.
    dispatch(updateLead({ type: kind.type, change: 'add', patientId }))
  }

const removeForOne =
  (kind: Kind) =>
  (patientId: string, ids: string[]): AppThunk =>
  (dispatch, getState) => {
    // This must come before the patients are read below. If this patient still had the ids there,
    // they would all count as held, and nothing would ever leave the cart.
    dispatch(kind.removeFromPatient(patientId, ids))
    void dispatch(unLockSlotsAction())
    // Patients outside the order keep items in the cart, too.
    const stillHeld = selectAllPatients(getState()).flatMap(patient => patient[kind.field])
    // Say patient 1 has tests 5 and 12, and patient 2 has 5. When both are removed from patient 1,
    // `stillHeld` is just 5, so only 12 leaves the cart and the records.
    const nobodys = ids.filter(id => !stillHeld.includes(id))
    dispatch(kind.removeFromCart(nobodys))
    dispatch(kind.removeRecords(nobodys))
    // Sent even if `nobodys` is empty, since the patient's own list has changed in any case.
    dispatch(updateLead({ type: kind.type, change: 'remove', patientId }))
  }

export const addTestsToGlobalCartAndPatients = addForAll(TESTS)
export const removeTestsFromGlobalCartAndPatients = removeForAll(TESTS)
export const addTestsToPatientAndGlobalCart = addForOne(TESTS)
export const removeTestsFromPatientAndPossiblyGlobalCart = removeForOne(TESTS)

export const addCheckupsToGlobalCartAndPatients = addForAll(CHECKUPS)
export const removeCheckupsFromGlobalCartAndPatients = removeForAll(CHECKUPS)
export const addCheckupsToPatientAndGlobalCart = addForOne(CHECKUPS)
export const removeCheckupsFromPatientAndPossiblyGlobalCart = removeForOne(CHECKUPS)

const CHANGES = {
  test: {
    add: { forAll: addTestsToGlobalCartAndPatients, forOne: addTestsToPatientAndGlobalCart },
    remove: {
      forAll: removeTestsFromGlobalCartAndPatients,
      forOne: removeTestsFromPatientAndPossiblyGlobalCart,
    },
  },
  checkup: {
    add: { forAll: addCheckupsToGlobalCartAndPatients, forOne: addCheckupsToPatientAndGlobalCart },
    remove: {
      forAll: removeCheckupsFromGlobalCartAndPatients,
      forOne: removeCheckupsFromPatientAndPossiblyGlobalCart,
    },
  },
}

/** One item for one patient or, without one, for everybody in the cart. */
export function changeCart(change: 'add' | 'remove', { type, id }: CartItem, patientId?: string): AppThunk {
  // The type is the first key and the change the second. Both functions take a list, so the single
  // id is wrapped in one.
  const { forAll, forOne } = CHANGES[type][change]
  return patientId ? forOne(patientId, [id]) : forAll([id])
}
