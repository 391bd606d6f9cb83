/*
 * Draws a patient's avatar in the look that belongs to the patient's id. The looks are given out
 * for all patients at once, on top of the family's, and the selector is shared, so the avatars of
 * one screen read the same memoized result.
 */
import { createSelector } from '@reduxjs/toolkit'
import { useAppSelector } from '@/core/store/state'
import { giveLooks, selectFamilyLooks } from '@/core/user/familyLooks'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { selectAllPatients } from '@/features/cart/patients/patientSelectors'
import { AvatarWithLook } from '@/ui/basics/Avatar'
import { DRAWING_GROWTH } from '@/ui/scale'

/** Patients who were typed in for this order get colours that the family doesn't use. */
const selectPatientLooks = createSelector([selectFamilyLooks, selectAllPatients], ({ byId }, patients) =>
  giveLooks(
    patients.map(({ id }) => id),
    byId,
  ),
)

type PatientAvatarProps = { id: CartPatient['id']; size: number }

export function PatientAvatar({ id, size }: PatientAvatarProps) {
  const looks = useAppSelector(selectPatientLooks)
  return <AvatarWithLook look={looks.get(id)} size={size * DRAWING_GROWTH} />
}
