import { expect, type Locator } from '@playwright/test'
import { drag } from '../support/drag'

export const pagerOf = (section: Locator) => section.getByRole('slider')

/** The card in front: the only one that a screen reader finds. */
export const frontCard = (section: Locator) =>
  section.getByTestId('product-card').filter({ has: section.page().getByRole('button') })

export const swipeOn = (section: Locator) => drag(pagerOf(section), { x: -240 })

/** The pager rests at this slide, counted from 1. The slide's dot has grown into a pill. */
export async function expectAt(section: Locator, slide: number) {
  await expect(pagerOf(section)).toHaveAttribute('aria-valuenow', String(slide))
  const pill = section.getByTestId('page-dot').nth(slide - 1)
  await expect(pill).toHaveCSS('width', '36px')
  await expect(pill).toHaveCSS('margin-left', '8px')
}

/** Goes to the last slide with the arrow key. The key works even while the pager moves. */
export async function goToLast(section: Locator) {
  const pager = pagerOf(section)
  const last = (await pager.getAttribute('aria-valuemax'))!
  await expect(async () => {
    await pager.press('ArrowRight')
    await expect(section.getByRole('button', { name: 'VIEW ALL' })).toBeVisible({ timeout: 200 })
  }).toPass({ intervals: [0] })
  await expectAt(section, Number(last))
}
