// The app doesn't use this file at present.

/** The signs of the written number: digits as numbers, commas as text. */
export const createNumberArrayWithComma = (value: unknown, locale = 'en-US'): (number | ',')[] =>
  [...Number(value).toLocaleString(locale)].map(sign => (sign === ',' ? sign : parseInt(sign, 10)))

/** Rounds down first: -2.5 gives 3. */
export const toAbsoluteInteger = (value: number): number => Math.abs(Math.floor(value))
