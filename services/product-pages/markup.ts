/**
 * Builds the content blocks of a page as plain objects, told apart by their key. Texts are given
 * as parts, which rich turns into one string with markers and two lists; the block builders wrap
 * that result or nest other blocks.
 */
type Part = string | { bold: string } | { link: [address: string, label: string] }

export const bold = (text: string) => ({ bold: text })
/**
 * Takes the label first but stores the address first, the order in which href_list holds each
 * pair.
 */
export const link = (label: string, address: string): Part => ({ link: [address, label] })

/** A text as the documents write it: with numbered markers, beside the lists that they point into. */
export function rich(...parts: Part[]) {
  const bold_list: string[] = []
  const href_list: string[][] = []
  // push returns the new length, so one less is the index of the part just added. The parts 'See
  // ', bold('A'), ' and ', bold('B') give "See {bold[0]} and {bold[1]}" with A and B in bold_list.
  const pieces = parts.map(part => {
    if (typeof part === 'string') return part
    return 'bold' in part
      ? `{bold[${bold_list.push(part.bold) - 1}]}`
      : `{href[${href_list.push(part.link) - 1}]}`
  })
  return { text: pieces.join(''), bold_list, href_list }
}

export type Item = { key: string; [field: string]: unknown }

export const heading = (variant: 'default' | 'flask' | 'dna', ...parts: Part[]): Item => ({
  key: 'heading1',
  variant,
  ...rich(...parts),
})
export const subheading = (...parts: Part[]): Item => ({ key: 'heading2', ...rich(...parts) })
export const paragraph = (...parts: Part[]): Item => ({ key: 'paragraph', ...rich(...parts) })
export const bullets = (items: Item[]): Item => ({ key: 'list', isOrdered: false, items })
export const steps = (items: Item[]): Item => ({ key: 'list', isOrdered: true, items })
export const image = (src: string, alt: string): Item => ({ key: 'image', src, alt })
export const READ_MORE: Item = { key: 'read-more-button' }

/**
 * A cell is a single part, so it is plain, bold or a link as a whole.
 */
export const table = (headers: string[], rows: Part[][]): Item => ({
  key: 'table',
  headers: headers.map(header => rich(bold(header))),
  rows: rows.map(row => row.map(cell => rich(cell))),
})

export const infoSet = (entries: [heading: string, ...contents: Item[]][]): Item => ({
  key: 'expandable-info-set',
  items: entries.map(([heading, ...contents]) => ({ heading, contents })),
})

/**
 * The parts of an answer join into one paragraph, whereas infoSet takes finished blocks.
 */
export const faqs = (entries: [question: string, ...answer: Part[]][]): Item => ({
  key: 'faqs',
  items: entries.map(([question, ...answer]) => ({
    question: rich(bold(question)),
    answer: [paragraph(...answer)],
  })),
})
