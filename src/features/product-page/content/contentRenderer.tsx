import type { ReactElement } from 'react'
import type { ContentPrimitive } from '@/features/product-page/content/contentDocument'
import { CustomImage } from '@/features/product-page/content/primitives/CustomImage'
import { ExpandableInfoSet } from '@/features/product-page/content/primitives/ExpandableInfoSet'
import { FAQs } from '@/features/product-page/content/primitives/FAQs'
import { Heading } from '@/features/product-page/content/primitives/Heading'
import { List } from '@/features/product-page/content/primitives/List'
import { Paragraph } from '@/features/product-page/content/primitives/Paragraph'
import { Table } from '@/features/product-page/content/primitives/Table'

// A section's items belong into a view with `contentStyles.section`.

/** One entry for each item. It is empty if there is nothing to draw. */
export function renderSectionPrimitives(items: ContentPrimitive[], keyPrefix: string) {
  return items.map((item, index) => renderPrimitive(item, `${keyPrefix}-${item.key}-${index}`))
}

/** The part of a section before its first "read-more-button". */
export function renderDynamicSection(items: ContentPrimitive[], keyPrefix: string) {
  const cut = cutOf(items)
  return renderSectionPrimitives(cut < 0 ? items : items.slice(0, cut), keyPrefix)
}

/** All of a section, for its sheet. */
export function renderWholeSection(items: ContentPrimitive[]) {
  const cut = cutOf(items)
  return renderSectionPrimitives(
    items.filter((_, index) => index !== cut),
    'bottomSheetContent',
  )
}

const cutOf = (items: ContentPrimitive[]) => items.findIndex(({ key }) => key === 'read-more-button')

function renderPrimitive(item: ContentPrimitive, id: string): ReactElement | null {
  switch (item.key) {
    case 'heading1':
    case 'heading2': {
      const { key, variant, ...richText } = item
      return <Heading key={id} {...richText} variant={key === 'heading1' ? variant : 'default'} />
    }
    case 'paragraph':
      return <Paragraph key={id} text={item.text} bold_list={item.bold_list} href_list={item.href_list} />
    case 'list':
      return (
        <List key={id} items={item.items} isOrdered={item.isOrdered} renderContent={renderDynamicSection} />
      )
    case 'expandable-info-set':
      return <ExpandableInfoSet key={id} items={item.items} renderContent={renderDynamicSection} />
    case 'image':
      return <CustomImage key={id} src={item.src} alt={item.alt} />
    case 'table':
      return <Table key={id} headers={item.headers} rows={item.rows} />
    case 'faqs':
      return <FAQs key={id} items={item.items} renderContent={renderDynamicSection} />
    default:
      return null
  }
}
