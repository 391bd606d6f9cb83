import type { Company } from '../services/company'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import type { Chance } from './chance'

const SENSIBLE: [field: RegExp, words: string[]][] = [
  [/age\b/i, ['34', '7', '81']],
  [/mobile|phone/i, [...Object.values(KNOWN_NUMBERS), '9876543210']],
  [/name/i, ['Asha Rao', 'Dev', 'Dr Ira Sen']],
  [/mail/i, ['asha@example.com']],
  [/coupon/i, ['ONTHEHOUSE', 'VELZIN20']],
  [/search|find/i, ['thyroid', 'vitamin', 'full body', 'Indiranagar', 'Sen']],
  [/pin ?code/i, ['560038']],
  [/value|height|weight|mg|sys|dia|pulse/i, ['104', '72', '5.4']],
  [/address|landmark|label|save as/i, ['14, Magnolia Court', 'Opposite the park']],
]
const SENSELESS = [
  '0',
  '-5',
  '   ',
  '👩🏽‍🔬🩸',
  '<b>x</b>',
  "'; --",
  'é'.repeat(300),
  '9'.repeat(40),
  '12.5.5',
  'नमस्ते',
]

/**
 * Each customer types names of her own. If two customers typed the same name, the books would seem to mix up their
 * families.
 */
const asNameOf = (number: string, words: string) =>
  words.trim() && `${words} ${'ABCDEFGHIJ'.charAt(Number(number.at(-1)))}`

/** The text that this customer types into a field. Usually it suits the field. */
export function wordsFor(field: string, number: string, chance: Chance, company: Company): string {
  if (/one-time password/i.test(field)) {
    const numbers = company.log.find({ path: '/user/otp/generate/' }).map(({ json }) => json)
    const { mobile_number: asked = '' } = (numbers.at(-1) ?? {}) as { mobile_number?: string }
    if (asked && chance.next() < 0.8) return company.otpFor(asked) ?? '000000'
  }
  const [, words] = SENSIBLE.find(([name]) => name.test(field)) ?? [undefined, ['Slept well', '42']]
  const typed = chance.pick(chance.next() < 0.75 ? words : SENSELESS)
  return /name/i.test(field) ? asNameOf(number, typed) : typed
}
