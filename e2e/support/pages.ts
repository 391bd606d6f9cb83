import { expect, type Locator, type Page } from '@playwright/test'
import type { Company } from '../../services/company'

const TOLD_BY_PAGES =
  /^(section_view|home_screen|Page.Visit|(New|Old) user|Home page - .*|assisted_purchase_impression_hp)$/

/** The events that Home, Tests and Checkups send by themselves. Their number depends on how fast the pages fill. */
export const isToldByPages = (event: string) => TOLD_BY_PAGES.test(event)

/** The list of the page in front. */
export const pageList = (page: Page) => page.getByTestId('page-list').filter({ visible: true }).last()

export const pageRows = (page: Page) => pageList(page).locator('> div > div')

export const sectionTitled = (page: Page, name: string | RegExp) =>
  pageRows(page).filter({ has: page.getByRole('heading', { name, exact: true }) })

export const scrollTo = (page: Page, offset: number) =>
  pageList(page).evaluate((list, offset) => void (list.scrollTop = offset), offset)

/**
 * Scrolls down the page until it has drawn the element, and moves the element to the middle of the screen. At the
 * page's end it starts again from the top.
 */
export async function scrollDownTo(page: Page, target: Locator) {
  await expect(async () => {
    if ((await target.count()) === 0)
      await pageList(page).evaluate(list => {
        const before = list.scrollTop
        list.scrollTop += 300
        if (list.scrollTop === before) list.scrollTop = 0
      })
    await target
      .first()
      .evaluate(element => element.scrollIntoView({ block: 'center' }), null, { timeout: 400 })
    await expect(target.first()).toBeInViewport({ timeout: 400 })
  }).toPass({ intervals: [0], timeout: 30_000 })
}

/** With this setting Home has the collapsing header instead of its fixed rows. */
export const switchOffHelp = (company: Company) =>
  company.remoteConfig.set('ASSISTED_PURCHASE_CONFIG', { isAssistedPurchaseEnabled: false })

export async function pickCity(page: Page, from: string, to: string) {
  await page.getByRole('button', { name: from, exact: true }).click()
  await page.getByRole('radio', { name: to }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('button', { name: to, exact: true })).toBeVisible()
}
