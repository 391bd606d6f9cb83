/*
 * Runs short lists of actions through the cart's reducer, starting from its initial state, and
 * checks the fields that each case names. The cases cover the rules that tie fields together:
 * address and slots, errors and their count, and the merging of ids and doctors.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import {
  addCartAddress,
  addTestsToCart,
  newCartReducer,
  updateBookedSlotDetails,
  updateCartSelectedDoctor,
  updateError,
  updateLocalDoctorDetails,
  updateVoucher,
} from '@/features/cart/newCartSlice'
import { resetPatientErrors } from '@/features/cart/patients/patientsSlice'
import { HELD_SLOT } from '@/testing/bookingStore'

/**
 * The address comes first, because a new address would clear slots that were set before it.
 */
const atHome = [addCartAddress({ address: { id: 1, address: 'Home' } }), updateBookedSlotDetails([HELD_SLOT])]
/**
 * One round reports two errors, so two rounds bring the count to 4 although the texts don't
 * change.
 */
const bothErrors = [updateError({ error: 'Nobody' }), updateError({ type: 'doctor', error: 'No doctor' })]
const doctor = updateLocalDoctorDetails({ name: 'Rao', phoneNumber: '9000000001' })

test.each<[string, UnknownAction[], object]>([
  [
    'ids keep their first place',
    [addTestsToCart(['1', '2']), addTestsToCart(['3', '1', '3'])],
    { testIds: ['1', '2', '3'] },
  ],
  [
    'the same address again keeps its text and its slots',
    [...atHome, addCartAddress({ address: { id: 1, address: 'Other' } })],
    { selectedAddress: { id: 1, address: 'Home' }, slotDetails: [HELD_SLOT] },
  ],
  [
    'no address takes the slots along',
    [...atHome, addCartAddress({})],
    { selectedAddress: undefined, slotDetails: undefined },
  ],
  [
    'every error counts',
    [...bothErrors, ...bothErrors],
    { error: 'Nobody', doctorError: 'No doctor', count: 4 },
  ],
  [
    'the patients’ errors go with the cart’s',
    [...bothErrors, resetPatientErrors()],
    { error: '', doctorError: '', count: 2 },
  ],
  [
    'a doctor settles only that error',
    [...bothErrors, updateCartSelectedDoctor({ doctor: { id: 0 } })],
    { error: 'Nobody', doctorError: '' },
  ],
  [
    'the added doctor is changed field by field',
    [doctor, updateLocalDoctorDetails({ name: 'Sen' })],
    { localDoctorDetails: { name: 'Sen', phoneNumber: '9000000001' } },
  ],
  ['and forgotten by an empty record', [doctor, updateLocalDoctorDetails({})], { localDoctorDetails: {} }],
  ['no coupon is the empty text', [updateVoucher('SAVE'), updateVoucher(null)], { voucherCode: '' }],
])('%s', (_name, actions, fields) => {
  // An action that no case handles makes the reducer return its initial state, from which the list
  // then starts.
  const state = actions.reduce(newCartReducer, newCartReducer(undefined, { type: 'start' }))
  // The expected fields are laid over the result itself, so a field that a case doesn't name can't
  // make it fail.
  expect(state).toEqual({ ...state, ...fields })
})
