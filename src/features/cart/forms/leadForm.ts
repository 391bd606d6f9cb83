import type { SlotList } from '@/core/api/slotRecords'
import { createTextForm } from '@/core/http/form'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import type { CityRecord } from '@/core/location/cities'
import {
  additionalTestsPart,
  addressParts,
  doctorPair,
  itemParts,
  otherPatientsParts,
  text,
  trimmed,
  withStandIns,
} from '@/features/cart/forms/formParts'
import { preparePatientsList } from '@/features/cart/forms/preparePatientsList'
import { serializeSlots } from '@/features/cart/forms/serializeSlots'
import type { CartAddress, DoctorDetails } from '@/features/cart/funnelChoices'
import type { AdditionalTests } from '@/features/cart/itemConstants'
import type { LeadInfo, LeadStatus } from '@/features/cart/lead/leadApi'
import { UNNAMED_CUSTOMER } from '@/features/cart/lead/leadName'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { system } from '@/platform/device/system'

export type LeadForm = FormData

type LeadArguments = {
  additionalTest: AdditionalTests
  doctorDetails?: DoctorDetails
  address?: CartAddress
  textualPrescription?: string
  name?: string
  mobileNumber?: string
  leadData?: LeadInfo
  status: LeadStatus
  selectedCity?: Partial<CityRecord>
  conversionData?: Record<string, unknown>
  patients: CartPatient[]
  slotDetails?: SlotList
}

/** The whole cart, as the server keeps it for a customer who may come back to it. */
export function buildLeadPayload(lead: LeadArguments): LeadForm {
  const { textualPrescription: notes, leadData, selectedCity: city } = lead
  const [first, ...others] = preparePatientsList(lead.patients, { masterIdRecords: false })
  const personOf = withStandIns(first, UNNAMED_CUSTOMER, 'value')
  const { patient_name, age, gender } = personOf(first)
  return createTextForm({
    name: trimmed(lead.name) || UNNAMED_CUSTOMER,
    number: trimmed(lead.mobileNumber),
    other_source_meta: JSON.stringify(lead.conversionData) ?? '',
    patient_name,
    textual_prescription: notes ? notes.trim() : undefined,
    test_list: unlessEmpty(first?.testIds),
    panel_list: unlessEmpty(first?.checkupIds),
    age,
    gender,
    ...additionalTestsPart(lead.additionalTest),
    slot_details: JSON.stringify(serializeSlots(lead.slotDetails)),
    ...addressParts(lead.address, { withId: false }),
    ...doctorPair(lead.doctorDetails),
    ...otherPatientsParts(others, patient => ({ ...personOf(patient), ...itemParts(patient) })),
    ...(leadData?.id && leadData.token
      ? { id: text(leadData.id), token: leadData.token, status: lead.status }
      : {}),
    city_code: city && (city.parent_city || city.city_code || DEFAULT_CITY_CODE),
    device_os: system.os,
  })
}

const unlessEmpty = (list: object[] = []) => (list.length > 0 ? JSON.stringify(list) : undefined)
