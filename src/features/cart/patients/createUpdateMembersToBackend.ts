import type { CustomerRelation } from '@/core/api/customerRecords'
import type { MemberFields } from '@/core/api/familyApi'
import { createCustomerRelation, updateCustomerRelation } from '@/core/api/familyApi'
import { calculateDOB } from '@/core/dates/birthDate'
import type { AppThunk } from '@/core/store/state'
import { compareStrings } from '@/core/text'
import { genderShortForm } from '@/core/user/memberOptions'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { personalDetails } from '@/features/cart/patients/newPatient'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'

type Saving = { onlyUpdate?: boolean; patients?: CartPatient[] }

/** Saves the patients' typed details in the family's records. The order doesn't wait for it. */
export const createUpdateMembersToBackend =
  ({ onlyUpdate = false, patients }: Saving = {}): AppThunk =>
  (_, getState) => {
    const family = getState().user.customer_relations ?? []
    for (const patient of patients ?? selectPatientsAddedToCart(getState())) {
      const member = family.find(({ id }) => String(id) === patient.memberId)
      if (member) {
        const data = correctionOf(member, patient)
        if (data) void updateCustomerRelation({ id: member.id, data })
      } else if (!onlyUpdate) {
        createCustomerRelation(memberFields(patient, calculateDOB(patient.age))).catch(() => undefined)
      }
    }
  }

/**
 * The member's details, if the customer has changed any of them. The customer's own record is never changed from here.
 */
function correctionOf(member: CustomerRelation, patient: CartPatient): MemberFields | undefined {
  if (patient.relationship === 'self') return undefined
  const known = personalDetails(member)
  // If nobody has typed the age, it may only differ because of a birthday.
  const isAgeChanged = ![known.age, patient.memberAge].some(age => compareStrings(age, patient.age))
  const isRenamed = !compareStrings(patient.name, known.name)
  if (!isAgeChanged && !isRenamed && patient.gender.value === known.gender.value) return undefined
  return memberFields(
    // The patient's name may lack the dots and apostrophes of the member's.
    isRenamed ? patient : { ...patient, name: member.name ?? patient.name },
    isAgeChanged ? calculateDOB(patient.age) : member.dob || calculateDOB(known.age),
  )
}

const memberFields = ({ name, relationship, gender }: CartPatient, dob?: string): MemberFields => ({
  name,
  relationship: relationship || 'others',
  gender: gender.value && genderShortForm[gender.value],
  dob,
})
