import type { CustomerRelation } from '@/core/api/customerRecords'
import { shortAge } from '@/core/dates/birthDate'
import { CapitalizeFirstLetter } from '@/core/text'

/** The word for the code in a member's record. Any other value becomes "-". */
const genderWord = (code: unknown) => (code === 'm' ? 'Male' : code === 'f' ? 'Female' : '-')

type Described = { age?: CustomerRelation['age']; gender?: string; relationship?: string }

/** "34 Y • Male • Spouse"; what isn't known is left out. */
export const detailsLineOf = ({ age, gender, relationship }: Described) =>
  [shortAge(age), gender ? genderWord(gender) : '', relationship ? CapitalizeFirstLetter(relationship) : '']
    .filter(Boolean)
    .join(' • ')

/** The same line for a card. There, the gender always has its place, even if it isn't known. */
export const cardLineOf = (member: Described) => detailsLineOf({ ...member, gender: member.gender ?? '-' })

/** "Male | 34", on the card of a suggestion. */
export const suggestionLineOf = ({ age, gender }: Described) =>
  [gender ? genderWord(gender) : '', Number(age) ? String(age) : ''].filter(Boolean).join(' | ')
