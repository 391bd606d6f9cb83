import dayjs from 'dayjs'
import type { CustomerRelation } from '@/core/api/customerRecords'
import type { CollectionDetail } from '@/core/api/slotRecords'
import type { Gender, Option } from '@/core/appConstants'
import { GENDER_MAP } from '@/core/appConstants'

/** An item of a patient that another of theirs already includes. */
export type PatientDuplicate = {
  test: {
    master_test_id?: number | string
    master_package_id?: number | string
    name: string
    test_price?: number
    is_package?: boolean
  }
  duplicateOf: { name: string }
}

/** A person for whom the cart is booked. */
export type CartPatient = {
  id: string
  /** The family member behind the patient: none for a person typed in, null once the member was deleted. */
  memberId: string | null
  name: string
  age: string | number
  gender: Partial<Option<Gender>>
  relationship: string
  testIds: string[]
  checkupIds: string[]
  errors: Record<'name' | 'age' | 'gender' | 'test', string>
  isMemberAddedToCart: boolean
  isOpen: boolean
  duplicates?: PatientDuplicate[]
  collectionDetails?: CollectionDetail[]
}

export const newPatient = (member: Partial<CustomerRelation>, freshId: string): CartPatient => ({
  id: member.id ? String(member.id) : freshId,
  memberId: member.id ? String(member.id) : '',
  ...personalDetails(member),
  testIds: [],
  checkupIds: [],
  errors: { name: '', age: '', gender: '', test: '' },
  isMemberAddedToCart: false,
  isOpen: false,
})

/** What a patient takes over from the family member. */
export const personalDetails = ({
  name = '',
  relationship = '',
  gender,
  age,
  dob,
}: Partial<CustomerRelation>) => ({
  name,
  relationship,
  gender: gender ? GENDER_MAP[gender] : {},
  age: String(Number(age) || (dob && dayjs().diff(dob, 'year')) || ''),
})
