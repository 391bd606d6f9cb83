import type { Page } from '@playwright/test'
import { openMemberPage, VALUES } from '../e2e/health-profile/memberPageSteps'
import { expect } from '../e2e/support/app'
import { drag } from '../e2e/support/drag'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const PARAMETERS = 150
const SECTIONS = 12
const ROUNDS = 3
/** The only parameter with a "z" in its name. */
const RARE = 'Zinc'
/** Shows when the search has its results: then only one section's tab is left. */
const ONE_SECTION = '[role=tab]:only-child'
/** No frame may be missed. If one frame is late, it takes 33.3 ms, which is noted as 33. */
const FRAME = { atMost: 32 }
/** Time for the sheet to get to its next height. */
const SLIDE_MS = 600

type Entry = { master_investigation_detail: object }
type Values = { investigations: Entry[]; bookmarks: object[]; health_conditions: object; profiles: object[] }

/** A long health profile. It repeats the member's own values under other names, in many sections. */
function repeated(values: Values): object {
  const ids = Array.from({ length: PARAMETERS }, (_, index) => index + 1)
  return {
    ...values,
    bookmarks: [],
    health_conditions: { health_tags: [], health_tag_investigation_method_mapping_id_mapping: {} },
    investigations: ids.map(id => {
      const entry = values.investigations[id % values.investigations.length]!
      const detail = {
        ...entry.master_investigation_detail,
        investigation_id: 10_000 + id,
        investigation_method_mapping_id: id,
        investigation_name: id === PARAMETERS ? RARE : `Haemoglobin part ${id}`,
      }
      return { ...entry, master_investigation_detail: detail }
    }),
    profiles: Array.from({ length: SECTIONS }, (_, section) => ({
      profile_name: `Profile ${section + 1}`,
      investigations: ids
        .filter(id => id % SECTIONS === section)
        .map(id => ({ master_investigation_method_mapping_id: id })),
    })),
  }
}

const fillValues = (page: Page) =>
  page.route(`**${VALUES.path}?*`, async route => {
    const response = await route.fetch()
    await route.fulfill({ response, json: repeated(await response.json()) })
  })

/** Pulls the sheet up by its handle. If the finger began on a card, it would press the card, too. */
async function drawUp(page: Page) {
  const [over, handle] = [page.getByText('Update Profile'), page.getByText('Your Holistic Health View')]
  const [{ y: to }, { y: from }] = [(await over.boundingBox())!, (await handle.boundingBox())!]
  await drag(over, { y: 2 * (to - from) })
}

bench(`${PARAMETERS} parameters in ${SECTIONS} sections`, async ({ app, company, page, meter, note }) => {
  await fillValues(page)
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  const cards = page.getByTestId('parameter')
  const search = page.getByPlaceholder('Search for Parameters')
  await cards.first().waitFor()

  for (let round = 0; round < ROUNDS; round++) {
    // Moves the mouse away: a phone has none, and cards light up under it.
    await page.mouse.move(0, 0)
    const pull = await meter.measure(() => drawUp(page), { thenMs: SLIDE_MS })
    note('dragging the sheet: cards redrawn', await pull.redrawn(cards), { atMost: 0 })
    note('dragging the sheet: 95% of the frames take at most (ms)', pull.usualFrameMs)
    await page.getByRole('button', { name: 'Show the profile' }).waitFor()

    const scroll = await meter.measure(() => scrollBy(page, 6_000))
    note('scrolling: 95% of the frames take at most (ms)', scroll.usualFrameMs, FRAME)
    note('scrolling: longest frame (ms)', scroll.longestFrameMs)

    await search.focus()
    const letter = await meter.measure(() => page.keyboard.press('z'), { until: ONE_SECTION })
    note('a letter typed: its results show (ms)', letter.shownAfterPressMs, { atMost: 150 })
    await expect(page.getByText(RARE).first()).toBeVisible()
    const broad = await meter.measure(() => search.fill('haemoglobin'), { thenMs: SLIDE_MS })
    note('a search that finds nearly all: longest frame (ms)', broad.longestFrameMs)
    await page.getByRole('button', { name: 'Clear search' }).tap()
    await page.getByRole('button', { name: 'Show the profile' }).tap()
    await page.getByRole('button', { name: 'Show more' }).waitFor()
  }
})
