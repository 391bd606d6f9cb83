import { expect, type Locator, type Page } from '@playwright/test'
import type { Company } from '../../services/company'

export const DOCUMENT_REQUEST = { host: 'CMS_API_HOST', path: '/product_page/*' } as const

export const productLink = (type: string, productId: number) => ({
  ROUTE: 'product-page',
  ACTION: 'navigate',
  type,
  productId: String(productId),
})

/** Opens a product's page by a link from outside, once the app shows its tabs. */
export async function openProduct(page: Page, company: Company, type: string, productId: number) {
  await page.getByRole('tab', { name: 'Home' }).waitFor()
  company.openLink(productLink(type, productId))
}

/** Scrolls again until the element is there. The page draws rows on the way, and the rows below them move. */
export const scrollPageTo = (target: Locator) =>
  expect(async () => {
    await target.evaluate(element => element.scrollIntoView({ block: 'center' }))
    await expect(target).toBeInViewport({ timeout: 500 })
  }).toPass()

/** Makes every product's page show this document. */
export const serveDocument = (company: Company, body: object) =>
  company.faults.add({ ...DOCUMENT_REQUEST, harm: { kind: 'refused', status: 200, body } })

const SENTENCE = 'The laboratory measures each sample twice, and a pathologist signs the report. '
const paragraph = (sentences: number) => ({ key: 'paragraph', text: SENTENCE.repeat(sentences) })
const times = <Item>(count: number, make: (number: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index + 1))

const longSection = (number: number) => ({
  title: `Chapter ${number}`,
  content: [
    { key: 'heading1', variant: 'flask', text: `All about {bold[0]}`, bold_list: [`chapter ${number}`] },
    paragraph(2),
    { key: 'list', isOrdered: true, items: times(4, () => paragraph(1)) },
    {
      key: 'table',
      headers: times(4, column => ({ text: `Column ${column}` })),
      rows: times(6, row => times(4, column => ({ text: `${row * column} mg/dL` }))),
    },
    { key: 'read-more-button' },
    {
      key: 'faqs',
      items: times(5, at => ({ question: { text: `Question ${at}` }, answer: [paragraph(2)] })),
    },
    { key: 'paragraph', text: `The end of chapter ${number}.` },
  ],
})

/** Twelve long sections: more than any of the company's own. */
export const LONG_DOCUMENT = {
  version: 'v2',
  productData: {
    productInformation: { id: 40, testName: 'A Long Story', consumerPrice: 300, strikeOffPrice: 400 },
    secondaryData: { productDetails: { content: times(12, longSection) } },
  },
}
