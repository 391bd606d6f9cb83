import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { expectAtTop, openMemberPage, raiseSheet, switchMember, VALUES } from './memberPageSteps'

const REFUSED = { kind: 'refused', status: 500 } as const
const TIMELINE = { path: '/health_profile/timeline/', method: 'GET' }

for (const { tab, request, recordView, hers, failure } of [
  {
    tab: 'snapshot',
    request: VALUES,
    recordView: false,
    hers: 'Haemoglobin',
    failure: 'We couldn’t load the values.',
  },
  {
    tab: 'records',
    request: TIMELINE,
    recordView: true,
    hers: 'Two Weeks Without Sugar',
    failure: 'We couldn’t load the records.',
  },
])
  test(`on the tab "${tab}" nothing of one member shows under the next one’s name`, async ({
    app,
    company,
    page,
  }) => {
    await openMemberPage({ app, company, page }, 'Meera Raghavan', { recordView })
    const first = page.getByText(hers).first()
    await expect(first).toBeVisible()
    await app.expectAccessible()

    const endDelay = company.faults.add({ ...request, harm: { kind: 'slow', ms: 3_000 } })
    await switchMember(page, 'Lakshmi Raghavan')
    await expect(first).toBeHidden()
    endDelay()
    const endRefusal = company.faults.add({ ...request, harm: REFUSED })
    await switchMember(page, 'Arjun Nair')
    await expect(page.getByText(failure)).toBeVisible()
    // The slow answer about Lakshmi must have come, too.
    const answered = () => company.log.find(request).filter(({ status }) => status === 200)
    await expect.poll(() => answered().length).toBe(2)
    await expect(page.getByText(failure)).toBeVisible()
    await app.expectAccessible()

    endRefusal()
    await button(page, 'Try again').click()
    await expect(page.getByText(failure)).toBeHidden()
    await switchMember(page, 'Meera Raghavan')
    await expect(first).toBeVisible()
  })

test('a parameter is found, bookmarked on its card, and loses the bookmark in its menu', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  const search = page.getByPlaceholder('Search for Parameters')
  await search.fill('vitamin b12')
  await button(page, 'Show the profile').waitFor()
  const card = page.getByTestId('parameter').filter({ hasText: 'Vitamin B12' }).first()
  const bookmark = card.getByRole('checkbox', { name: 'Bookmark' })
  await expect(bookmark).not.toBeChecked()

  const changes = { path: `${VALUES.path}bookmarks/`, method: 'PATCH' }
  company.faults.add({ ...changes, harm: REFUSED, times: 1 })
  await bookmark.click()
  await expect.poll(() => company.log.find(changes).length).toBe(1)
  await expect(bookmark).not.toBeChecked()
  await bookmark.click()
  await expect(page.getByText('Bookmark added')).toBeVisible()
  await expect(page.getByText('BOOKMARKS', { exact: true }).first()).toBeVisible()

  await button(card, 'More actions').click()
  await atRest(page.getByRole('dialog', { name: 'Vitamin B12' }))
  await app.expectAccessible()
  await button(page, 'Remove from bookmarks').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(bookmark).not.toBeChecked()

  // Its result is a page of text, which has no card.
  await search.fill('peripheral smear')
  await expect(page.getByText('No results found!')).toBeVisible()
  await search.fill('xylophone')
  await expect(page.getByText('No results found!')).toBeVisible()
  await button(page, 'Clear search').click()
  await expect(page.getByText('Haemoglobin').first()).toBeVisible()
})

test('a card stays under her finger while its bookmark is set, and removed in its menu', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  await raiseSheet(page)
  await page.getByRole('tab', { name: 'CARDIAC PROFILE' }).click()
  await expectAtTop(page, 'CARDIAC PROFILE')
  const card = page
    .getByTestId('parameter')
    .filter({ has: page.getByText('LDL Cholesterol', { exact: true }) })
  // Over an ordinary connection, the list has come to rest before the new values arrive.
  company.faults.add({ ...VALUES, harm: { kind: 'slow', ms: 600 } })
  const place = async () => Math.round((await card.boundingBox())!.y)
  const before = await place()

  /** Looks into the list of all sections, since "Bookmarks" lies far above. */
  const expectBookmarks = async (count: string) => {
    await button(page, 'PROFILES').click()
    await expect(page.getByRole('button', { name: `Bookmarks Includes ${count}` })).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(await place()).toBe(before)
  }
  await card.getByRole('checkbox', { name: 'Bookmark' }).click()
  await expectBookmarks('4 Parameters')
  await button(card, 'More actions').click()
  await button(page, 'Remove from bookmarks').click()
  await expectBookmarks('3 Parameters')
})

test('the records of each kind, a long note, and a reading that is deleted', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan', { recordView: true })
  const records = page.getByTestId('record')
  await records.first().waitFor()
  // The bar of filters still lies below the screen. A browser must not scroll the sheet over the header to show it.
  await page.getByRole('tab', { name: 'ALL RECORDS' }).evaluate(tab => tab.scrollIntoView())
  expect(await button(page, 'Show more').evaluate(scrolledAround)).toBe(0)
  await raiseSheet(page)
  for (const [filter, title, flag] of [
    ['BOOKMARKS', /./, 'bookmarked'],
    ['LAB REPORTS', 'Lab Report', 'reports'],
    ['DOCTOR PRESCRIPTION', 'Consultation', 'consultations'],
    ['SELF NOTES', 'Self Notes', 'self_notes'],
    ['SELF TEST', 'Self Test', 'vitals'],
  ] as const) {
    await page.getByRole('tab', { name: filter }).click()
    await expect.poll(() => company.log.last(TIMELINE)?.query).toContain(`${flag}=true`)
    await expect(records.first()).toBeVisible()
    await expect(records.filter({ hasNotText: title })).toHaveCount(0)
    if (filter === 'SELF NOTES') {
      await button(page, 'Read More').first().click()
      await expect(button(page, 'Read Less')).toBeVisible()
    }
  }
  await app.expectAccessible()

  const readings = await records.count()
  await button(page, 'More actions').first().click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
  await atRest(page.getByRole('dialog', { name: 'Delete this record?' }))
  await button(page, 'Yes, Delete').click()
  await expect(records.filter({ hasText: 'Self Test' })).toHaveCount(readings - 1)

  // The filter lies below the lowered sheet, so the next member begins without it.
  await button(page, 'Show the profile').click()
  await switchMember(page, 'Arjun Nair')
  await expect(records.filter({ hasNotText: 'Self Test' }).first()).toBeVisible()
})

test('a report that is deleted takes its values along, however late', async ({ app, company, page }) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan', { recordView: true })
  const report = page.getByTestId('record').filter({ hasText: 'Source: Sunrise Diagnostics' })
  await raiseSheet(page)
  await page.getByRole('tab', { name: 'LAB REPORTS' }).click()
  let letGo = () => {}
  const isLetGo = new Promise<void>(resolve => (letGo = resolve))
  await page.route('**/health_record/', route => isLetGo.then(() => route.continue()))
  await button(report, 'More actions').click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
  await atRest(page.getByRole('dialog', { name: 'Delete this record?' }))
  await button(page, 'Yes, Delete').click()

  await button(page, 'Show the profile').click()
  await page.getByRole('tab', { name: 'Snapshot' }).click()
  await page.getByPlaceholder('Search for Parameters').fill('vitamin d')
  await expect(page.getByText('nmol/L').first()).toBeVisible()
  letGo()
  await expect(page.getByText('nmol/L')).toHaveCount(0)
  await expect(page.getByText('ng/mL').first()).toBeVisible()
})

/** How far all boxes around an element are scrolled, added up. */
function scrolledAround(element: Element): number {
  let offset = 0
  for (let box = element.parentElement; box; box = box.parentElement) offset += box.scrollTop
  return offset
}
