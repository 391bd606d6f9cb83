import type { CustomerDisease, HealthDetails } from '@/core/api/customerRecords'
import { CapitalizeFirstLetter } from '@/core/text'
import { MeasurementHelper } from '@/features/health-records/health-form/MeasurementHelper'

/** The values in the health form's fields. A value is empty if it isn't known. */
export type HealthValues = {
  height: { feet: string; inches: string }
  weight: string
  activityLevel: string
  smokingActivity: string
  otherChronicDisease: string
  medicineAllergies: string
  otherAllergies: string
}

const labelled = (habit?: string | null) => CapitalizeFirstLetter((habit ?? '').toLowerCase())

export const diseasesOf = ({ customer_diseases = [] }: HealthDetails): CustomerDisease[] =>
  customer_diseases.filter(entry => !entry.is_custom_note)

/**
 * The free text beside the diseases. If there are several, none counts, since nobody can tell which is the right one.
 */
export function noteOf({ customer_diseases = [] }: HealthDetails): CustomerDisease | undefined {
  const notes = customer_diseases.filter(entry => entry.is_custom_note)
  return notes.length === 1 ? notes[0] : undefined
}

export function healthValuesOf(details: HealthDetails): HealthValues {
  const { feet, inches, label } = MeasurementHelper.cmToFeet(details.physique?.height, true)
  return {
    height: label ? { feet: String(feet), inches: String(inches) } : { feet: '', inches: '' },
    weight: Number(details.physique?.weight) ? `${details.physique?.weight} Kgs` : '',
    activityLevel: labelled(details.activity_level),
    smokingActivity: labelled(details.smoking_activity),
    otherChronicDisease: noteOf(details)?.disease ?? '',
    medicineAllergies: details.medicine_allergies ?? '',
    otherAllergies: details.other_allergies ?? '',
  }
}

/** "5 feet 7 inches", or "5 feet _ inches" if the inches haven't been picked yet. */
export const heightLabel = ({ feet, inches }: HealthValues['height']) =>
  feet || inches ? `${feet || '_ feet'} ${inches || '_ inches'}` : ''

/** Nothing is known about the customer, not even a birth date. */
export function isHealthEmpty(customer: HealthDetails & { dob?: string | null }): boolean {
  const { physique, customer_diseases = [] } = customer
  const measures = [physique?.BMI, physique?.height, physique?.weight].filter(measure => Number(measure))
  const texts = [
    customer.dob,
    customer.activity_level,
    customer.smoking_activity,
    customer.medicine_allergies,
    customer.other_allergies,
  ]
  return measures.length === 0 && customer_diseases.length === 0 && !texts.some(Boolean)
}
