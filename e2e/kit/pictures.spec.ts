/*
 * Opens the kit's pictures and tells a drawn one from a failed one by what is left in the
 * document.
 */
import { expect, test } from '../support/app'

test('the media host’s pictures are drawn; one that fails shows its fallback or nothing', async ({
  app,
  page,
}) => {
  await app.openKit()
  await page.getByTestId('Pictures').scrollIntoViewIfNeeded()
  const banner = page.getByRole('img', { name: 'Fever checkup' }).locator('img')
  // The natural width stays 0 until the picture has loaded, so an empty frame can't pass.
  await expect.poll(() => banner.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)

  await expect(page.getByTestId('with fallback').locator('[data-sign]')).toBeVisible()
  await expect(page.getByTestId('with fallback').locator('img')).toHaveCount(0)
  await expect(page.getByTestId('without fallback').locator('*')).toHaveCount(0)
  await expect(page.getByRole('img', { name: 'Missing banner' })).toHaveCount(0)
})
