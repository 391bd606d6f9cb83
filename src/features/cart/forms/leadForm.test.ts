import { updateLocationState } from '@/core/location/locationSlice'
import { updateUser } from '@/core/user/userSlice'
import { serializeSlots } from '@/features/cart/forms/serializeSlots'
import { generateAppLeadPayload } from '@/features/cart/lead/generateAppLeadPayload'
import { addCartAddress } from '@/features/cart/newCartSlice'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addPatient } from '@/features/cart/patients/patientsSlice'
import { partsOf } from '@/testing/bookingStore'
import { freshStore } from '@/testing/freshStore'

const NO_SLOTS = '[{"selectedDate":[],"selectedTime":[]}]'

test('a lead names the cart’s people, their items once, and the address, in the order agreed', () => {
  const store = freshStore()
  const duplicate = {
    test: { master_test_id: 6, name: 'Thyroid', is_package: false },
    duplicateOf: { name: 'X' },
  }
  const inCart = { isMemberAddedToCart: true, testIds: ['5', '6'], checkupIds: ['9'] }
  store.dispatch(updateUser({ first_name: '', mobile_number: '9876543210' }))
  store.dispatch(
    addPatient({
      ...newPatient({ id: 7, name: 'Leela', gender: 'f', age: 61 }, ''),
      ...inCart,
      duplicates: [duplicate],
    }),
  )
  store.dispatch(addPatient(newPatient({ id: 8, name: 'Not in the cart' }, '')))
  store.dispatch(addPatient({ ...newPatient({}, 'typed in'), ...inCart, checkupIds: [] }))
  store.dispatch(
    addCartAddress({ address: { id: 1, address: '12, MG Road', latitude: 12.9, longitude: 77.5 } }),
  )

  expect(partsOf(generateAppLeadPayload({ state: store.getState(), status: 1 }))).toEqual([
    ['name', 'Leela'],
    ['number', '9876543210'],
    ['other_source_meta', '{}'],
    ['patient_name', 'Leela'],
    ['test_list', '[{"test_id":"5"}]'],
    ['panel_list', '[{"package_id":"9"}]'],
    ['age', '61'],
    ['gender', 'female'],
    ['additional_tests', ''],
    ['slot_details', NO_SLOTS],
    ['address.address', '12, MG Road'],
    ['address.autofill_location', ''],
    ['address.latitude', '12.9'],
    ['address.longitude', '77.5'],
    ['address.label', 'home'],
    ['additional_patient_details[0]patient_name', 'Leela'],
    ['additional_patient_details[0]age', '61'],
    ['additional_patient_details[0]gender', 'female'],
    ['additional_patient_details[0]test_list', '[{"test_id":"5"},{"test_id":"6"}]'],
    ['additional_patient_details[0]panel_list', '[]'],
    ['device_os', expect.stringMatching(/android|ios/)],
  ])
})

test('a lead for an empty cart has a name, an age and the region of the city', () => {
  const store = freshStore()
  const noida = { id: 3, name: 'Noida', city_code: 'NOA', live: true, parent_city: 'DEL' }
  store.dispatch(updateLocationState({ currentLocation: noida }))
  const parts = Object.fromEntries(partsOf(generateAppLeadPayload({ state: store.getState(), status: 1 })))
  expect(parts).toMatchObject({ name: 'Valued Customer', age: '25', gender: 'male', city_code: 'DEL' })
  expect(parts).not.toHaveProperty('status')
})

test('a lead tells its slots in Indian time, wherever the phone is', () => {
  const newYear = { slot_datetime: '2029-12-31T18:30:00', is_evening_slot: true, is_afternoon_slot: true }
  expect(JSON.stringify(serializeSlots([null, newYear]))).toBe(
    '[{"selectedDate":[{"day":"01","month":"JAN","dayOfWeek":"TUE","dateString":"2030-01-01"}],' +
      '"selectedTime":[{"time":"12:00 AM","period":"evening"}]}]',
  )
})
