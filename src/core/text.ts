const EMAIL = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,16}$/

export const isValidEmail = (text: string): boolean => EMAIL.test(text)

/** A value's text without white space at its ends; null when nothing is left. */
export const stripString = (value: unknown): string | null => String(value ?? '').trim() || null

export const compareStrings = (one: unknown, other: unknown): boolean =>
  stripString(one) === stripString(other)

/**
 * A name for the forms that take only English letters: "K. S. Raju" becomes "K S Raju", and "Mary D’Souza" becomes
 * "Mary DSouza". A name in another script stays as it is.
 */
export function plainName(name: string): string {
  const words = name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]|['‘’`´ʼ]/g, '')
    .replace(/[^\p{L}]+/gu, ' ')
    .trim()
  return /^[A-Za-z ]+$/.test(words) ? words : name
}

/** The same for a name that the customer types. One with digits or other signs stays as it is, to be refused. */
export const plainTypedName = (name: string) =>
  /^[\p{L}\p{M}\p{Pd}\s.'‘’`´ʼ]*$/u.test(name) ? plainName(name) : name

/**
 * Whether a change only took a piece out of a text. A field that refuses characters must allow this. Its first text may
 * contain such characters, and otherwise the delete key wouldn't work.
 */
export function isShortened(before: string, after: string): boolean {
  const removed = before.length - after.length
  let start = 0
  while (start < after.length && after[start] === before[start]) start += 1
  return removed > 0 && after.slice(start) === before.slice(start + removed)
}

export const stripAndLowerCase = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : String(value).toLowerCase().trim()

/** "0 Parameters", "1 Parameter", "2 Parameters". */
export const pluralize = (word: string, count: number, suffix = 's'): string =>
  count > 1 || count === 0 ? word + suffix : word

/** Only blanks separate words: "MOTHER-IN-LAW" becomes "Mother-in-law". */
export const toTitleCase = (text: string): string =>
  text
    .toLowerCase()
    .split(' ')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

/** The rest stays as it is. */
export const CapitalizeFirstLetter = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1)
