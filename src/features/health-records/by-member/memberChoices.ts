import { shortAge } from '@/core/dates/birthDate'
import { uri } from '@/core/http/uri'
import { CapitalizeFirstLetter } from '@/core/text'
import type { UserState } from '@/core/user/userSlice'
import type { MemberChoice } from '@/features/health-records/memberChoice'

type Named = MemberChoice & { name: string }

/** Everybody, the customer, then the family. Members that a running merge removes are left out. */
export function memberChoicesOf(user: UserState): [everybody: Named, ...others: Named[]] {
  const { id, first_name, last_name, dob, gender, age, membersList, membersUnderMerge } = user
  const customer = {
    ...{ id, relationship: 'self', mobile_number: null, dob },
    gender: gender ?? undefined,
    age: age ?? undefined,
  }
  const relatives = (membersList.members ?? []).filter(
    member => member.relationship !== 'self' && !membersUnderMerge?.includes(member.id),
  )
  return [
    { ...customer, name: 'All', isEverybody: true },
    { ...customer, name: `${first_name ?? ''} ${last_name ?? ''}`.trim() },
    ...relatives.map(member => ({ ...member, name: member.name ?? '' })),
  ]
}

export const isRelative = ({ relationship }: MemberChoice) => relationship !== 'self'

/** The query for the choice's records. No two choices have the same one. */
export function recordsQueryOf(choice: MemberChoice): string {
  if (isRelative(choice)) return uri`customer_relation_id=${choice.id ?? ''}`
  return choice.isEverybody ? '' : 'get_self_records=true'
}

const GENDERS: Record<string, string> = { male: 'M', female: 'F' }

/** "34 Y | F | Spouse". The customer's own gender is a word, a relative's is a letter. */
export function memberDetailsLine(choice: MemberChoice): string {
  const { age, gender = '', relationship = '' } = choice
  const letter = isRelative(choice) ? gender.toUpperCase() : (GENDERS[gender] ?? '-')
  return [shortAge(age), letter, CapitalizeFirstLetter(relationship)].filter(Boolean).join(' | ')
}
