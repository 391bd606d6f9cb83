/*
 * Reads changes to health forms, stores them, and gives the forms back with body mass index and
 * diseases. The customer's own form is the profile itself, while those of family members stand in
 * `health.forms` by person id, so reading and writing both begin by comparing the ids. Changes go
 * through `mergedForm`, which builds a new object. A merge uses the same path, then moves the
 * diseases.
 */
import type { Customer, Profile } from '../data/customer'
import { anyText, matching, nullable, optional, record } from '../server/fields'
import type { HealthForm } from './healthFile'

const amount = matching(/^\d+(\.\d+)?$/, 'A valid number is required.')
const freeText = optional(nullable(anyText))

/**
 * A measure that wasn't sent is left out instead of being set to undefined, which would overwrite
 * the stored one when `mergedForm` spreads the changes.
 */
function readPhysique(value: unknown) {
  const { height, weight } = record(value)
  return {
    ...(height !== undefined && { height: amount(height) }),
    ...(weight !== undefined && { weight: amount(weight) }),
  }
}

/** The fields that the health form may change, for the customer and for family members. */
export const FORM_CHANGES = {
  physique: optional(nullable(readPhysique)),
  activity_level: freeText,
  smoking_activity: freeText,
  medicine_allergies: freeText,
  other_allergies: freeText,
}

/**
 * Shared by all who have no form yet. That works because `mergedForm` copies it and doesn't write
 * to it.
 */
const EMPTY: HealthForm = {
  physique: null,
  activity_level: null,
  smoking_activity: null,
  medicine_allergies: null,
  other_allergies: null,
}

/** The app may send the height without the weight, or the other way round. */
export const mergedForm = <Form extends HealthForm>(form: Form, changes: Partial<Form>): Form => ({
  ...form,
  ...changes,
  ...(changes.physique && { physique: { ...form.physique, ...changes.physique } }),
})

export function changeForm(customer: Customer, personId: number, changes: Partial<HealthForm>) {
  if (personId === customer.id) customer.profile = mergedForm<Profile>(customer.profile, changes)
  else {
    const { forms } = customer.health
    forms[personId] = mergedForm(forms[personId] ?? EMPTY, changes)
  }
}

/**
 * Takes centimetres and kilograms: 170 and 65 give 65 / 1.7² = 22.49, so "22.5". A missing measure
 * becomes NaN, which fails the comparison and gives null, as zero does.
 */
function bodyMassIndex({ height, weight }: NonNullable<HealthForm['physique']>) {
  const metres = Number(height) / 100
  return metres > 0 && Number(weight) > 0 ? (Number(weight) / metres ** 2).toFixed(1) : null
}

/** A person's health form, with the diseases. */
export function healthFormRecord({ id, profile, health }: Customer, personId: number) {
  const form = personId === id ? profile : (health.forms[personId] ?? EMPTY)
  const { physique, activity_level, smoking_activity, medicine_allergies, other_allergies } = form
  return {
    physique: physique && { ...physique, BMI: bodyMassIndex(physique) },
    activity_level,
    smoking_activity,
    medicine_allergies,
    other_allergies,
    customer_diseases: health.diseases
      .filter(disease => disease.personId === personId)
      .map(({ personId: _, ...disease }) => ({ ...disease, is_deleted: false })),
  }
}

/** Copies what only the merged form has into the remaining one, so that nothing is lost. */
export function mergeForms(customer: Customer, from: number, to: number) {
  const { forms, diseases } = customer.health
  const [merged = EMPTY, remaining] = [forms[from], to === customer.id ? customer.profile : forms[to]]
  // Null and an empty text both count as missing. Without a remaining form, every field is taken
  // over.
  const isMissing = ([field]: [string, unknown]) => !remaining?.[field as keyof HealthForm]
  changeForm(customer, to, Object.fromEntries(Object.entries(merged).filter(isMissing)))
  delete forms[from]

  // Has to be collected before the loop below gives the merged person's diseases the id `to`, or
  // they could be taken for ones that were already there.
  const known = diseases.filter(({ personId }) => personId === to)
  const note = known.find(({ is_custom_note: isNote }) => isNote)
  customer.health.diseases = diseases.filter(disease => {
    if (disease.personId !== from) return true
    disease.personId = to
    // A disease with the same text as a known one is dropped. A note is moved like a disease if
    // the remaining person has none; otherwise its text goes to the end of `note`, which is the
    // very object that stays in the list.
    if (!disease.is_custom_note || !note) return !known.some(each => each.disease === disease.disease)
    // A form shows a single note.
    note.disease += `\n${disease.disease}`
    return false
  })
}
