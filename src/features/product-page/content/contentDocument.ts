import { isRecord } from '@/core/plainObjects'
import { asBoolean, asItCame, asList, asRecord, asText, type Reader } from '@/core/readers'

/** A text with markers. Each marker points to an entry of a list, by its position. */
export type RichText = {
  text?: string
  bold_list?: string[]
  /** Pairs of address and label. */
  href_list?: string[][]
}

export type InfoEntry = { heading?: string; contents?: ContentPrimitive[] }
export type FaqEntry = { question?: RichText; answer?: ContentPrimitive[] }

export type ContentPrimitive =
  | ({ key: 'heading1' | 'heading2'; variant?: string } & RichText)
  | ({ key: 'paragraph' } & RichText)
  | { key: 'list'; isOrdered?: boolean; items?: ContentPrimitive[] }
  | { key: 'expandable-info-set'; items?: InfoEntry[] }
  | { key: 'image'; src?: string; alt?: string }
  | { key: 'table'; headers?: RichText[]; rows?: RichText[][] }
  | { key: 'faqs'; items?: FaqEntry[] }
  | { key: 'read-more-button' }
  /** An item of a kind that the app doesn't draw. It keeps its place, since lists are numbered by position. */
  | { key: 'unlisted' }

/** One section of a product's description. Its title is its tab's label. */
export type ContentSection = { title: string; expansionConfig?: unknown; content: ContentPrimitive[] }

/**
 * For lists to which markers point. An entry of the wrong kind becomes a blank, so that the others keep their position.
 */
const asPlaces =
  <Entry>(asEntry: Reader<Entry>, blank: Entry): Reader<Entry[]> =>
  value =>
    asList(entry => asEntry(entry) ?? blank)(value)

const asTexts = asPlaces(asText, '')

export const asRichText: Reader<RichText> = value =>
  isRecord(value)
    ? {
        text: asText(value.text),
        bold_list: asTexts(value.bold_list),
        href_list: asPlaces(asTexts, [])(value.href_list),
      }
    : undefined

const asContent: Reader<ContentPrimitive[]> = asPlaces(asContentPrimitive, { key: 'unlisted' })
const asCells = asPlaces(asRichText, {})

function asContentPrimitive(item: unknown): ContentPrimitive | undefined {
  if (!isRecord(item)) return undefined
  const { key } = item
  switch (key) {
    case 'heading1':
    case 'heading2':
      return { ...asRichText(item), key, variant: asText(item.variant) }
    case 'paragraph':
      return { ...asRichText(item), key }
    case 'list':
      return { key, isOrdered: asBoolean(item.isOrdered), items: asContent(item.items) }
    case 'expandable-info-set':
      return { key, items: asList(asRecord({ heading: asText, contents: asContent }))(item.items) }
    case 'image':
      return { key, src: asText(item.src), alt: asText(item.alt) }
    case 'table':
      return { key, headers: asCells(item.headers), rows: asList(asCells)(item.rows) }
    case 'faqs':
      return { key, items: asList(asRecord({ question: asRichText, answer: asContent }))(item.items) }
    case 'read-more-button':
      return { key }
    default:
      return undefined
  }
}

export const asContentSection: Reader<ContentSection> = value => {
  const section = asRecord({ title: asText, expansionConfig: asItCame, content: asContent })(value)
  return section && { title: '', content: [], ...section }
}
