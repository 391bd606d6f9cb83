import type { RichText } from '@/features/product-page/content/contentDocument'

type TextRun = { kind: 'plain' | 'bold'; text: string } | { kind: 'link'; text: string; address: string }

const MARKER = /\{(bold|href)\[(\d+)\]\}/g

/** Cuts a text at its markers. Empty pieces are left out, and so are markers that point to nothing. */
export function textRuns({ text = '', bold_list, href_list }: RichText): TextRun[] {
  const runs: TextRun[] = []
  let from = 0
  for (const { 0: marker, 1: list, 2: digits, index } of text.matchAll(MARKER)) {
    runs.push({ kind: 'plain', text: text.slice(from, index) })
    from = index + marker.length
    if (list === 'bold') runs.push({ kind: 'bold', text: bold_list?.[Number(digits)] ?? '' })
    else {
      const [address = '', label = ''] = href_list?.[Number(digits)] ?? []
      runs.push({ kind: 'link', text: label, address })
    }
  }
  runs.push({ kind: 'plain', text: text.slice(from) })
  return runs.filter(run => run.text !== '')
}
