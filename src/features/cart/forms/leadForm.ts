import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { createTextForm } from '@/core/http/form'
import { DEFAULT_LOCATION } from '@/core/location/appLinks'
import type { RootState } from '@/core/store/state'
import type { LeadStatus } from '@/features/cart/lead/leadApi'
import type { CartAddress, NewCartState } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { patientsSelectors } from '@/features/cart/patients/patientsSlice'
import { system } from '@/platform/device/system'

dayjs.extend(utc)

const UNNAMED = 'Valued Customer'

/** The whole cart, as the server keeps it for a customer who may come back to it. */
export function buildLeadForm(state: RootState, status: LeadStatus): FormData {
  const { user, newCart, appLeads, location, deeplinking } = state
  const [first, ...others] = patientsSelectors.selectAll(state).filter(patient => patient.isMemberAddedToCart)
  const customerName = user.first_name === '' ? first?.name : user.first_name
  const city = location.currentLocation
  const lead = appLeads.leadInfo
  return createTextForm({
    name: customerName?.trim() || UNNAMED,
    number: user.mobile_number.trim(),
    other_source_meta: JSON.stringify(deeplinking.sourceData),
    patient_name: first?.name.trim() || UNNAMED,
    textual_prescription: newCart.additionalNotes.trim() || undefined,
    test_list: first && listText(testsOf(first)),
    panel_list: first && listText(checkupsOf(first)),
    ...ageAndGender(first),
    // The additional measurements, of which the app offers none to tick.
    additional_tests: '',
    slot_details: JSON.stringify(serializeSlots(newCart.slotDetails)),
    ...addressParts(newCart.selectedAddress),
    ...doctorParts(newCart.selectedDoctor),
    ...Object.assign({}, ...others.map((patient, index) => furtherPatientParts(patient, index, first))),
    ...(lead.id && lead.token ? { id: lead.id, token: lead.token, status } : {}),
    city_code: city && (city.parent_city || city.city_code || DEFAULT_LOCATION.city_code),
    device_os: system.os,
  })
}

const listText = (list: object[]) => (list.length > 0 ? JSON.stringify(list) : undefined)

const ageAndGender = (patient?: CartPatient, otherwise?: CartPatient) => ({
  age: patient?.age || otherwise?.age || 25,
  gender: patient?.gender.value || otherwise?.gender.value || 'male',
})

/** An item that the price estimation found inside another one is ordered once. */
const duplicatesOf = ({ duplicates = [] }: CartPatient) =>
  new Map(
    duplicates.map(({ test }) => [
      String(test.master_test_id ?? test.master_package_id),
      test.is_package ? 'checkup' : 'test',
    ]),
  )

const testsOf = (patient: CartPatient) =>
  patient.testIds.filter(id => duplicatesOf(patient).get(id) !== 'test').map(test_id => ({ test_id }))

const checkupsOf = (patient: CartPatient) =>
  patient.checkupIds
    .filter(id => duplicatesOf(patient).get(id) !== 'checkup')
    .map(package_id => ({ package_id }))

function furtherPatientParts(patient: CartPatient, index: number, first?: CartPatient) {
  const parts = {
    patient_name: patient.name.trim() || first?.name || UNNAMED,
    ...ageAndGender(patient, first),
    test_list: JSON.stringify(testsOf(patient)),
    panel_list: JSON.stringify(checkupsOf(patient)),
  }
  return Object.fromEntries(
    Object.entries(parts).map(([name, value]) => [`additional_patient_details[${index}]${name}`, value]),
  )
}

function addressParts(address: CartAddress = {}) {
  if (!address.address) return {}
  return {
    'address.address': address.address,
    'address.autofill_location': address.autofill_location,
    'address.latitude': address.latitude,
    'address.longitude': address.longitude,
    'address.label': address.label || 'home',
    'address.gmap_link': address.gmap_link || undefined,
    'address.label_metadata': address.label_metadata || undefined,
  }
}

function doctorParts({ name, phoneNumber }: NonNullable<NewCartState['selectedDoctor']> = {}) {
  if (!name?.trim() || !phoneNumber?.trim()) return {}
  return { doctor_name: name.trim(), doctor_number: phoneNumber.trim() }
}

/** One record with the slots' days and times, as the phone's own clock shows them. */
function serializeSlots(slots: SchedulerSlot[] = []) {
  const starts = slots.map(slot => dayjs.utc(slot.slot_datetime).local())
  const selectedDate = starts.map(start => ({
    day: start.format('DD'),
    month: start.format('MMM').toUpperCase(),
    dayOfWeek: start.format('ddd').toUpperCase(),
    dateString: start.format('YYYY-MM-DD'),
  }))
  const selectedTime = starts.map((start, index) => ({
    time: start.format('hh:mm A'),
    period: slots[index]?.is_evening_slot
      ? 'evening'
      : slots[index]?.is_afternoon_slot
        ? 'afternoon'
        : 'morning',
  }))
  return [{ selectedDate, selectedTime }]
}
