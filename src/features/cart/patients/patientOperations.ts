import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { getUUID } from '@/core/getUUID'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { selectFamily } from '@/core/user/userSlice'
import { updateLead } from '@/features/cart/lead/updateLead'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { joiningWith, newPatient, OUT_OF_CART } from '@/features/cart/patients/newPatient'
import { selectAllPatients, selectPatientById } from '@/features/cart/patients/patientSelectors'
import {
  addPatient,
  initializePatients,
  removePatients,
  updatePatient,
} from '@/features/cart/patients/patientsSlice'

/** Starts the booking: the family becomes the cart's patients, unless there are some already. */
export const addMembersToCart = (): AppThunk => (dispatch, getState) => {
  const state = getState()
  const members = selectFamily(state)
  if (!members || selectAllPatients(state).length > 0) return
  const { testIds: cartTestIds, checkupIds: cartCheckupIds } = state.newCart
  dispatch(initializePatients({ members, cartTestIds, cartCheckupIds }))
  void dispatch(unLockSlotsAction())
  dispatch(updateLead())
}

/** Adds a person whose details the customer will type in. */
export const addNewPatientToCart = (): AppThunk => (dispatch, getState) => {
  const { testIds, checkupIds } = getState().newCart
  const joinedWith = { testIds, checkupIds }
  dispatch(addPatient({ ...newPatient({}, getUUID()), ...joiningWith(joinedWith), joinedWith }))
  dispatch(updateLead())
}

/** A family member can be added again. A person who was typed in is forgotten. */
export const removePatientFromCart =
  (id: string): AppThunk =>
  (dispatch, getState) => {
    const isMember = Boolean(selectPatientById(getState(), id)?.memberId)
    dispatch(isMember ? updatePatient({ id, changes: OUT_OF_CART }) : removePatients([id]))
    void dispatch(unLockSlotsAction())
    dispatch(updateLead())
  }

/** Takes a person out of the order, or adds them with all items of the cart. */
export const toggleCartItemsToMember =
  (id: string): AppThunk =>
  (dispatch, getState) => {
    void dispatch(unLockSlotsAction())
    const patient = selectPatientById(getState(), id)
    if (!patient) return
    const isJoining = !patient.isMemberAddedToCart
    const changes = isJoining ? joiningWith(getState().newCart) : OUT_OF_CART
    dispatch(updatePatient({ id, changes }))
    sendToAllButFirebase(isJoining ? EventNames.appMemberSelected : EventNames.appMemberUnSelected, {
      ...(isJoining && { testsAdded: changes.testIds, checkupsAdded: changes.checkupIds }),
      memberName: patient.name,
      memberAge: patient.age,
      memberGender: patient.gender.label,
      memberNumber: patient.memberId,
      relationShip: patient.relationship,
    })
    dispatch(updateLead())
  }

export const updatePatientAndUpdateLead =
  (id: string, changes: Partial<CartPatient>): AppThunk =>
  dispatch => {
    dispatch(updatePatient({ id, changes }))
    // Slots don't depend on names.
    if (!changes.name) void dispatch(unLockSlotsAction())
    dispatch(updateLead())
  }
