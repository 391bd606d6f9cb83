import { createSelector } from '@reduxjs/toolkit'
import type { CollectionDetail } from '@/core/api/slotRecords'
import { lookUp } from '@/core/plainObjects'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { checkupsSelectors, recordsOf, testsSelectors } from '@/features/cart/cartItemsSlices'
import { isFastingRequiredForCurrentCartItems } from '@/features/cart/cartSelectors'
import {
  selectPatientsAddedToCart,
  selectPatientsWithoutDuplicates,
} from '@/features/cart/patients/patientSelectors'
import type { PreRequisiteIcon } from '@/features/cart/pictures/preRequisites'
import { PRE_REQUISITES_TO_ICONS_MAP } from '@/features/cart/pictures/preRequisites'

// Samples may be taken in several collections, which the scheduler plans from the patients' items.

/** The data for the slot queries: each person with items, and the items. */
export const getOrderDetailsForSlots = createSelector([selectPatientsWithoutDuplicates], patients =>
  patients
    .filter(({ testIds, checkupIds }) => testIds.length + checkupIds.length > 0)
    .map(({ id, testIds, checkupIds, age, gender }) => ({
      identifier: id,
      ...(testIds.length > 0 && { master_test_ids: testIds }),
      ...(checkupIds.length > 0 && { master_package_ids: checkupIds }),
      age,
      gender: gender.value,
    })),
)

/** Each patient's collections, with the items that are taken in them and really booked for that patient. */
const selectOwnCollections = createSelector(
  [selectPatientsWithoutDuplicates, testsSelectors.selectEntities, checkupsSelectors.selectEntities],
  (patients, tests, checkups) =>
    patients.map(patient => ({
      patient,
      collections: (patient.collectionDetails ?? []).map(detail => ({
        detail,
        tests: among(patient.testIds, recordsOf(detail.master_test_ids ?? [], tests)),
        checkups: among(patient.checkupIds, recordsOf(detail.master_package_ids ?? [], checkups)),
      })),
    })),
)

const among = (ids: string[], items: CartItem[]) => items.filter(({ id }) => ids.includes(id))

export const getPatientsForEstimation = createSelector([selectOwnCollections], patients =>
  patients.map(({ patient, collections }) => ({
    ...patient,
    collectionDetails: collections.map(({ detail, tests, checkups }) => ({
      ...detail,
      master_test_ids: tests.map(({ id }) => id),
      master_package_ids: checkups.map(({ id }) => id),
    })),
  })),
)

/** The people of one collection, and the items for which each gives a sample. */
export type CollectionGroup = {
  /** The patient's id. */
  id: string
  name: string
  tags: CollectionDetail['pre_requisites']
  tests: string[]
  checkups: string[]
  needsDrop?: boolean
}[]

/** Makes a selector of all collections in their order. With a `sequence` it selects only that collection, or null. */
export const getCollectionDetails = (sequence = 0) =>
  createSelector([selectOwnCollections], (patients): (CollectionGroup | null)[] => {
    const groups = new Map<number, CollectionGroup>()
    for (const { patient, collections } of patients)
      for (const { detail, tests, checkups } of collections) {
        const entry = {
          id: patient.id,
          name: patient.name,
          tags: detail.pre_requisites,
          tests: tests.map(({ title }) => title),
          checkups: checkups.map(({ title }) => title),
          needsDrop: detail.needs_drop,
        }
        groups.set(detail.sequence, [...(groups.get(detail.sequence) ?? []), entry])
      }
    if (sequence > 0) return [groups.get(sequence) ?? null]
    return [...groups]
      .filter(([number]) => Number.isInteger(number) && number > 0)
      .sort(([one], [other]) => one - other)
      .map(([, group]) => group)
  })

type FastingMessage = { message: string; variable?: string }
export type CollectionTag = FastingMessage & { icon?: PreRequisiteIcon }

/** Makes a selector of one collection's conditions, such as fasting, each of them once. */
export const getCollectionTagsBasedOnCollection = (sequence: number, fasting?: FastingMessage) =>
  createSelector(
    [selectPatientsAddedToCart, isFastingRequiredForCurrentCartItems],
    (patients, isFastingRequired): CollectionTag[] => {
      const requisites = patients.flatMap(
        patient =>
          patient.collectionDetails?.find(detail => detail.sequence === sequence)?.pre_requisites ?? [],
      )
      // If the scheduler names none, the items themselves may require fasting before the first collection.
      if (requisites.length === 0 && sequence === 1 && isFastingRequired && fasting)
        return [
          { message: fasting.message, variable: fasting.variable, icon: PRE_REQUISITES_TO_ICONS_MAP.fasting },
        ]
      const labels = new Map(requisites.map(({ icon = '', label }) => [icon, label]))
      return [...labels].map(([key, message]) => ({
        message,
        icon: lookUp(PRE_REQUISITES_TO_ICONS_MAP, key),
      }))
    },
  )
