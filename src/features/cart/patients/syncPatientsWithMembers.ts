import type { CustomerRelation } from '@/core/api/customerRecords'
import { getUUID } from '@/core/getUUID'
import type { AppThunk } from '@/core/store/state'
import { compareStrings } from '@/core/text'
import { selectFamily } from '@/core/user/userSlice'
import { newPatient, personalDetails } from '@/features/cart/patients/newPatient'
import {
  addPatient,
  patientsSelectors,
  removePatients,
  updatePatient,
} from '@/features/cart/patients/patientsSlice'

/** Updates the cart's patients after a change of one family member, or of the whole family. */
export const syncPatientsWithMembers =
  (member?: CustomerRelation): AppThunk =>
  (dispatch, getState) => {
    // There are no patients before a booking starts.
    if (patientsSelectors.selectTotal(getState()) === 0) return
    if (member) return dispatch(syncPatient(member))
    const family = getState().user.customer_relations ?? []
    family.forEach(relation => dispatch(syncPatient(relation)))
    const familyIds = new Set(family.map(({ id }) => String(id)))
    patientsSelectors
      .selectAll(getState())
      .filter(({ memberId }) => memberId && !familyIds.has(memberId))
      .forEach(({ id }) => dispatch(syncPatient({ id, is_deleted: true })))
  }

/**
 * Copies the family's changes since then to the patients. Details that were typed for the order stay, even if the
 * person has become a member.
 */
export const syncPatientsWithNews =
  (familyBefore: CustomerRelation[]): AppThunk =>
  (dispatch, getState) => {
    const patients = patientsSelectors.selectAll(getState())
    if (patients.length === 0) return
    const isListed = ({ id, name }: CustomerRelation) =>
      patients.some(patient =>
        patient.memberId === '' ? compareStrings(patient.name, name) : patient.id === String(id),
      )
    for (const member of selectFamily(getState()) ?? []) {
      const known = familyBefore.find(({ id }) => id === member.id)
      const isNews = known
        ? JSON.stringify(personalDetails(known)) !== JSON.stringify(personalDetails(member))
        : !isListed(member)
      if (isNews) dispatch(syncPatient(member))
    }
  }

const syncPatient =
  (member: Partial<CustomerRelation>): AppThunk =>
  (dispatch, getState) => {
    const id = String(member.id)
    const patient = patientsSelectors.selectById(getState(), id)
    if (!member.is_deleted) {
      const changes = personalDetails(member)
      dispatch(patient ? updatePatient({ id, changes }) : addPatient(newPatient(member, getUUID())))
    } else if (patient) {
      // A person with tests stays in the order, like one who was typed in.
      const hasItems = patient.testIds.length + patient.checkupIds.length > 0
      dispatch(hasItems ? updatePatient({ id, changes: { memberId: null } }) : removePatients([id]))
    }
  }
