import dayjs from 'dayjs'
import type { CustomerRelation } from '@/core/api/customerRecords'
import type { PatientDuplicate } from '@/core/api/estimationRecords'
import type { CollectionDetail } from '@/core/api/slotRecords'
import { lookUp } from '@/core/plainObjects'
import { plainName } from '@/core/text'
import type { Gender, Option } from '@/core/user/memberOptions'
import { GENDER_MAP } from '@/core/user/memberOptions'
import type { CartItemIds } from '@/features/cart/newCartSlice'

/** A person for whom the cart is booked. */
export type CartPatient = {
  id: string
  /** The id of the family member: empty if the person was typed in, null if the member was deleted. */
  memberId: string | null
  name: string
  age: string | number
  /** The member's age when it was copied. It shows whether the customer or only a birthday has changed the age. */
  memberAge?: string
  gender: Partial<Option<Gender>>
  relationship: string
  testIds: string[]
  checkupIds: string[]
  errors: Record<'name' | 'age' | 'gender' | 'test', string>
  /** The items that somebody without details got on joining. They show whether the customer has changed them since. */
  joinedWith?: CartItemIds
  isMemberAddedToCart: boolean
  isOpen: boolean
  duplicates?: PatientDuplicate[]
  /** The patient's items when the duplicates were found. */
  duplicatesFoundAmong?: CartItemIds
  collectionDetails?: CollectionDetail[]
}

export const NO_ERRORS = { name: '', age: '', gender: '', test: '' }

type Participation = CartItemIds & Pick<CartPatient, 'isMemberAddedToCart' | 'isOpen'>

export const OUT_OF_CART: Participation = {
  isMemberAddedToCart: false,
  isOpen: false,
  testIds: [],
  checkupIds: [],
}

export const joiningWith = ({ testIds, checkupIds }: CartItemIds): Participation => ({
  isMemberAddedToCart: true,
  isOpen: true,
  testIds,
  checkupIds,
})

export const newPatient = (member: Partial<CustomerRelation>, freshId: string): CartPatient => ({
  id: member.id ? String(member.id) : freshId,
  memberId: member.id ? String(member.id) : '',
  ...personalDetails(member),
  ...OUT_OF_CART,
  errors: NO_ERRORS,
})

/** The details that a patient gets from the family member. The name is one that the booking accepts. */
export function personalDetails(member: Partial<CustomerRelation>) {
  const { name = '', relationship = '', dob } = member
  const gender: CartPatient['gender'] = lookUp<Option<Gender>>(GENDER_MAP, member.gender ?? '') ?? {}
  // Doesn't use `calculateAge`: on a phone west of India, a child born in India today would be -1 years old.
  const age = String(Number(member.age) || (dob && dayjs().diff(dob, 'year')) || '')
  return { name: plainName(name), relationship, gender, age, memberAge: age }
}
