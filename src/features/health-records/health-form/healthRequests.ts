import type { HealthDetails } from '@/core/api/customerRecords'
import type { MemberFields } from '@/core/api/familyApi'
import { addChronicDiseases, updateChronicDisease } from '@/core/api/health/diseasesApi'
import { diseasesOf, noteOf, type HealthValues } from '@/features/health-records/health-form/healthValues'
import { MeasurementHelper } from '@/features/health-records/health-form/MeasurementHelper'
import type { MemberChoice } from '@/features/health-records/memberChoice'

const twoDecimals = (amount: number) => amount.toFixed(2)

/** Only the values that the customer has picked. A stored height would change if it were converted to feet and back. */
export function physiqueOf({ height, weight }: Partial<HealthValues>): HealthDetails['physique'] {
  const cm = height ? MeasurementHelper.feetToCM(height) : 0
  const kg = parseInt(weight ?? '', 10)
  const physique = { ...(cm && { height: twoDecimals(cm) }), ...(kg && { weight: twoDecimals(kg) }) }
  return Object.keys(physique).length > 0 ? physique : undefined
}

/** The service replaces a member's whole record, so a change sends all fields. */
export const memberFieldsOf = ({
  name,
  relationship,
  gender,
  mobile_number,
}: MemberChoice): MemberFields => ({
  name,
  relationship: relationship || 'others',
  gender: gender as MemberFields['gender'],
  mobile_number: mobile_number || null,
})

/** The relative who has the disease. Missing for the customer's own diseases. */
type Owner = { customer_relation_id?: MemberChoice['id'] }

/** Sends the differences between the ticks and the stored diseases. */
export function sendTicks(stored: HealthDetails, ticks: ReadonlyMap<string, boolean>, owner: Owner) {
  const known = diseasesOf(stored)
  const diseases = [...ticks.keys()].filter(
    name => ticks.get(name) && !known.some(({ disease }) => disease === name),
  )
  const removed = known.filter(({ disease = '' }) => ticks.get(disease) === false)
  return [
    ...(diseases.length > 0 ? [addChronicDiseases({ diseases, ...owner })] : []),
    ...removed.map(({ id }) => updateChronicDisease(id, { is_deleted: true })),
  ]
}

export function sendNote(stored: HealthDetails, text: string, owner: Owner) {
  const note = noteOf(stored)
  if (text === (note?.disease ?? '')) return []
  if (!note) return [addChronicDiseases({ diseases: [text], is_custom_note: true, ...owner })]
  const changes = text ? { ...note, disease: text, is_custom_note: true } : { is_deleted: true }
  return [updateChronicDisease(note.id, changes)]
}
