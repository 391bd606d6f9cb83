/*
 * Opens the app at 320 by 568 pixels with a font scale of 1.5 and measures whether words, fields
 * and buttons still fit. The helpers at the top measure inside the page, since text can overflow
 * or break while its element still counts as visible. One long walk goes through home, the
 * comparison, the form for a member, the profile and the family sheet, and each part starts where
 * the Back button of the part before has led.
 */
import type { Locator } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { homeWith } from '../support/homeWith'
import { atRest } from '../support/sheets'

test.use({ viewport: { width: 320, height: 568 } })

/** From the end of the longest line to what stands at the right of it. */
const roomAfter = (words: Locator) =>
  words.evaluate(text => {
    // A range gives the box of the text itself, while the element's own box may reach further than
    // its words.
    const range = document.createRange()
    range.selectNodeContents(text)
    return text.nextElementSibling!.getBoundingClientRect().left - range.getBoundingClientRect().right
  })

/** How much of what is typed lies beyond one line of its field. */
const textBeyond = (field: Locator) =>
  field.evaluate((input: HTMLInputElement) => {
    const { font, paddingLeft, paddingRight } = getComputedStyle(input)
    const pen = document.createElement('canvas').getContext('2d')!
    pen.font = font
    // clientWidth includes the padding, so both sides are taken off. A result of zero or less
    // means that the value fits: 180 px of text in a room of 200 gives -20.
    const room = input.clientWidth - parseFloat(paddingLeft) - parseFloat(paddingRight)
    return pen.measureText(input.value).width - room
  })

/**
 * A range has a rectangle for each piece of text in a line. Pieces with the same top share a line,
 * so the set counts them once.
 */
const linesOf = (text: Locator) =>
  text.evaluate(node => {
    const range = document.createRange()
    range.selectNodeContents(node)
    return new Set(Array.from(range.getClientRects(), ({ top }) => top)).size
  })

test('in large text on the smallest phone, words stay whole and every button stays free', async ({
  app,
  company,
  page,
}) => {
  // The second member is skipped. The first gives the id for the banner's route, and the third
  // gets a name of two long words. Both must be set before the app opens.
  const [self, , mother] = company.customers.get(KNOWN_NUMBERS.ordering)!.members
  mother!.name = 'Savitri Kumaraswamy'
  homeWith(
    company,
    { key: 'MasonryGridSection', data: { title: 'Kinds', tagGroup: 1 } },
    { key: 'CompareCheckups' },
    {
      key: 'BrandPrimaryS',
      data: { navigation: { route: 'HealthProfileEditMemberScreen', params: { userId: self!.id } } },
    },
  )
  await app.open({ as: 'ordering', cart: [40], settings: { BROWSER_FONT_SCALE: '1.5' } })

  const tile = page
    .getByTestId('masonry-grid')
    .getByText(/Checkups$/)
    .first()
  expect(await roomAfter(tile)).toBeGreaterThan(3)

  await button(page, 'Compare').click()
  await atRest(page.getByRole('dialog', { name: 'Full Body Checkup Plans' }))
  await button(page, 'Compare plans').click()
  await expectAbove(button(page, 'Change Plan'), button(page, 'Add to Cart').last())
  await button(page, 'Back').click()

  await button(page, 'Banner').click()
  for (const name of ['Full Name', 'Email', 'Contact No.'])
    expect(await textBeyond(page.getByRole('textbox', { name })), name).toBeLessThanOrEqual(0)
  const birthday = await page.getByText(/^\d+ \w+ \d{4} \(/).boundingBox()
  expect(birthday!.height, 'the birthday stands on one line').toBeLessThan(40)
  const email = page.getByRole('textbox', { name: 'Email' })
  await email.fill('anjali.venkatanarasimharaju@long-name.example.co.in')
  // Text can run out at the side or, if the field wraps it, at the bottom, so the larger overflow
  // counts. The check below allows 1 px, as these sizes are rounded.
  const { size, hidden } = await email.evaluate(field => ({
    size: parseFloat(getComputedStyle(field).fontSize),
    hidden: Math.max(field.scrollWidth - field.clientWidth, field.scrollHeight - field.clientHeight),
  }))
  expect(size, 'a long address is as large as in usual text').toBeGreaterThanOrEqual(14)
  expect(hidden, 'a long address is whole').toBeLessThanOrEqual(1)
  await button(page, 'Back').click()

  await app.tab('Profile').click()
  // Two words must give exactly two lines: a break within a word would make a third.
  expect(await linesOf(page.getByText('Savitri Kumaraswamy')), 'one line for each word').toBe(2)
  await expect(page.getByText('Rohan Reddy')).toHaveCSS('font-size', '24px')
  await button(page, 'Back').click()

  await button(page, 'Account and settings').click()
  await button(page, 'Family and Friends').click()
  const family = page.getByRole('dialog', { name: 'Family and Friends' })
  await atRest(family)
  await expect(family.getByText('Rohan Reddy')).toBeInViewport({ ratio: 1 })
})
