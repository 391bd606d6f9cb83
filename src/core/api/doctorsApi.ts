/*
 * Lists and adds the customer's own doctors and looks others up in the company's directory.
 * Requests go through one client, except the partner lookup, which calls `loggedFetch` and so
 * judges the status itself. Answers pass through the readers of `doctorRecords`, again except the
 * partner lookup's.
 */
import type { RecordId } from '@/core/api/customerRecords'
import { asCreatedDoctor, asDoctor, asDoctorInfo, asFoundDoctor, type Doctor } from '@/core/api/doctorRecords'
import { createApiClient } from '@/core/http/apiClient'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asList, asRecord } from '@/core/readers'
import { settings } from '@/core/settings'

const { API_HOST, API_HOST_V2 } = settings
const main = createApiClient(API_HOST, true)

/**
 * Either version passes a full address, so the second one reaches its own host although the client
 * was made for `API_HOST`.
 */
export const getDoctors = (mobileNumber: string, version: 'v1' | 'v2' = 'v1') =>
  main.get(
    (version === 'v1' ? API_HOST : API_HOST_V2) + uri`/customer/doctors/?mobile_number=${mobileNumber}`,
    // A customer without doctors may get no body at all.
    { read: answer => asList(asDoctor)(answer) ?? [] },
  )

type NewDoctor = { doctor_name: string; doctor_number: string }

/** An answer that lacks the doctor isn't a failure: another try would add them twice. */
export async function addDoctor(doctor: NewDoctor): Promise<Doctor | undefined> {
  // The reader runs on the awaited answer, not as the client's `read`, so an answer it can't make
  // sense of gives undefined here.
  const added = asCreatedDoctor(await main.post(`${API_HOST_V2}/customer/create/doctors/`, doctor))
  // The fields are renamed to those of `Doctor`, so the new entry fits a list from `getDoctors`.
  return added && { id: added.id, name: added.doctor_name, mobile_number: added.doctor_number }
}

export const getDoctorInfo = (doctorId: RecordId) =>
  main.get(uri`/doctor/doctor-info/${doctorId}`, { read: asDoctorInfo })

export const getDoctorSearchResults = (query: string) =>
  main.get(uri`/doctor/search/?query=${query}`, {
    query: { page_limit: 30 },
    read: asRecord({ results: asList(asFoundDoctor) }),
  })

/** The app doesn't use this at present. */
export async function getDoctorsWithPartnerId(partnerId: RecordId, cityCode: string) {
  const response = await loggedFetch(
    API_HOST + uri`/partner/doctors/?partner_id=${partnerId}&city_code=${cityCode}`,
    {
      headers: { 'Content-Type': 'application/json' },
    },
  )
  if (response.status !== HTTP_STATUS_CODES.OK)
    throw new Error("Couldn't fetch doctors associated with this partner")
  return (await response.json()) as { data?: { id: RecordId; name: string; number: string }[] }
}
