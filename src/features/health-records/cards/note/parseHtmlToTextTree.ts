type TextLook = 'bold' | 'italic' | 'underline' | 'link'

export type TextRun = {
  text: string
  /** If two looks set the same style, the later one wins. */
  looks: TextLook[]
  href?: string
  /** A space separates this run from the one before. */
  isApart: boolean
}

const LOOKS = new Map<string, TextLook>([
  ['b', 'bold'],
  ['strong', 'bold'],
  ['i', 'italic'],
  ['em', 'italic'],
  ['u', 'underline'],
  ['a', 'link'],
])

/** These tags start a new line in the editor, so they also separate words. */
const PARTING = /^(p|div|li|ul|ol|br|hr|pre|blockquote|h[1-6])$/

/** Tags that have no closing tag. */
const EMPTY = new Set(['br', 'hr', 'img'])

const TAG_OR_TEXT = /<(\/?)(\w+)(?:\s([^>]+))?>|([^<>]+)/g
const HREF = /href="([^"]+)"/i

/** Reads the text of a note, which the editor writes as HTML. Everything that is neither a tag nor text is skipped. */
export function parseHtmlToTextTree(html: string): { elements: TextRun[]; length: number } {
  const elements: TextRun[] = []
  const open: { tag: string; href?: string }[] = []
  let length = 0
  let isApart = false

  for (const [, slash, name = '', attributes = '', raw] of html.matchAll(TAG_OR_TEXT)) {
    if (raw === undefined) {
      const tag = name.toLowerCase()
      if (PARTING.test(tag)) isApart = true
      if (slash) open.pop()
      else if (!EMPTY.has(tag)) open.push({ tag, href: tag === 'a' ? HREF.exec(attributes)?.[1] : undefined })
      continue
    }
    const text = decodeHtmlEntities(raw.trim())
    if (/^\s/.test(raw)) isApart = true
    if (text) {
      elements.push({
        text,
        looks: open.flatMap(({ tag }) => LOOKS.get(tag) ?? []),
        href: open.find(({ tag }) => tag === 'a')?.href,
        isApart: isApart && elements.length > 0,
      })
      length += text.length
      isApart = /\s$/.test(raw)
    }
  }
  return { elements, length }
}

const ENTITIES = new Map([
  ['&nbsp;', '\u00a0'],
  ['&amp;', '&'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&#39;', "'"],
])

export const decodeHtmlEntities = (text: string): string =>
  text.replace(/&[a-z\d#]+;/gi, entity => ENTITIES.get(entity) ?? entity)
