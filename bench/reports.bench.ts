/*
 * Measures a PDF of many pages and then the values of the same report. The report is added before
 * the app starts, and a link opens it. On the way, the bench counts the files of the PDF library,
 * which should be fetched only when a PDF is shown.
 */
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { bench } from './support/bench'
import { scrollBy } from './support/scroll'

const PAGES = 30
const VALUES = 150
/** The husband, who has few values of his own. */
const MEMBER = 2002
/** The viewer's library, and the files that are loaded with it. */
const LIBRARY = /\/pdf[.-]/
// The viewer's canvases. Moving pictures have canvases, too.
const DRAWN_PAGE = '[aria-label=PDF] canvas'

bench(
  `a PDF of ${PAGES} pages and a report of ${VALUES} values`,
  async ({ app, company, page, meter, note }) => {
    const scripts: string[] = []
    // Listens before the app opens, so that files fetched at the start count, too. The list is
    // never emptied, so later counts include earlier files.
    page.on('request', request => LIBRARY.test(request.url()) && scripts.push(request.url()))
    const drawnPages = () => page.locator(DRAWN_PAGE).count()

    await page.route('**/report/external_report/*/', async route => {
      const response = await route.fetch()
      const { data } = await response.json()
      // Cuts the list to its first 150 values. The answer must have at least that many, since a
      // longer length would leave gaps, which JSON writes as null.
      data.investigation_results.length = VALUES
      await route.fulfill({ response, json: { data } })
    })
    const report_id = company.addLongReport(KNOWN_NUMBERS.returning, MEMBER, PAGES)
    await app.open({ as: 'returning' })
    await app.tab('Records').tap()
    await page.getByTestId('record').first().waitFor()
    note('PDF library: files fetched before a PDF is shown', scripts.length, { atMost: 0 })

    const link = { ROUTE: 'external-report', ACTION: 'navigate', report_id, customer_id: MEMBER }
    const opening = await meter.measure(async () => company.openLink(link), { until: DRAWN_PAGE })
    // Also shows that the pattern still fits the library's files. Otherwise the zero above would
    // prove nothing.
    note('PDF library: files fetched with the first PDF', scripts.length, { atLeast: 1 })
    note('PDF opening: longest frame (ms)', opening.longestFrameMs)
    note('PDF opening: pages drawn', await drawnPages(), { atMost: 4 })
    const reading = await meter.measure(() => scrollBy(page, 6_000))
    note('PDF scrolling: longest frame (ms)', reading.longestFrameMs)
    // The limit is the same after scrolling, so pages that were passed must give up their
    // canvases.
    note('PDF scrolling: pages drawn', await drawnPages(), { atMost: 4 })

    await page.getByRole('tab', { name: 'Digital', exact: true }).tap()
    await page.getByTestId('value').first().waitFor()
    for (let round = 0; round < 3; round++) {
      // Goes down, up and down again.
      const scroll = await meter.measure(() => scrollBy(page, round % 2 ? -6_000 : 6_000))
      note('values scrolling: longest frame (ms)', scroll.longestFrameMs, { atMost: 50 })
      note('values scrolling: 95% of the frames take at most (ms)', scroll.usualFrameMs)
    }
  },
)
