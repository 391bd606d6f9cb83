/** The name of a thing that shows these words. What it is about may follow, as in "View Details, Thyroid Profile". */
export const saying = (words: string | RegExp) =>
  typeof words === 'string'
    ? new RegExp(`^${words.replace(/\s+|\W/g, part => (part.trim() ? `\\${part}` : '\\s+'))}(, |$)`)
    : words
