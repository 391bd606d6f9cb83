/*
 * Takes screenshots of the member details at three phone widths, from the first card through an
 * added member to the state after the step button, and ends with the accessibility check. The
 * pictures are compared with nothing.
 */
import { wholeMemberDetails } from '../../services/control/readyDocuments'
import { test, expect } from '../support/app'
import { openMemberDetails, stepButton, priced } from '../support/funnel'
for (const width of [320, 360, 430])
  test('look ' + width, async ({ app, page, company }) => {
    await page.setViewportSize({ width, height: 860 })
    for (const [k, v] of Object.entries(wholeMemberDetails)) company.remoteConfig.set(k as any, v)
    await openMemberDetails(app, { cart: [40, 139, 6101], checkups: [12] })
    // The pause lets movements end before the picture is taken. With the scale `css`, one image
    // pixel is one CSS pixel.
    const shot = async (n: string) => {
      await page.waitForTimeout(900)
      await page.screenshot({ path: `/tmp/members-shots/${width}-${n}.png`, scale: 'css' })
    }
    await shot('1')
    await page.getByRole('button', { name: 'Add another member' }).click()
    await shot('2')
    await priced(page)
    await stepButton(page).click()
    await shot('3')
    // The wheel acts where the pointer is, so the pointer first goes over the list.
    await page.mouse.move(150, 400)
    await page.mouse.wheel(0, 950)
    await shot('4')
    await page.mouse.wheel(0, 950)
    await shot('5')
    await app.expectAccessible()
  })
