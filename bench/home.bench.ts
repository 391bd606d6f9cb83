import { expect } from '../e2e/support/app'
import { pageList, pageRows, switchOffHelp } from '../e2e/support/pages'
import { bench, SLOWED_TIMES } from './support/bench'
import { scrollBy } from './support/scroll'
import { CYCLE_MS, start } from './support/start'

const ROUNDS = 3
/** Time for the report of a viewed row, which counts as viewed after 200 ms. */
const REPORT_MS = 400
/** A longer way than any header needs to collapse. */
const COLLAPSE = 320

bench('Home’s first screenful, for a returning customer', async ({ browser, company, note }) => {
  for (let run = 0; run <= 5; run++) {
    const home = await start(
      browser,
      company,
      { usable: '[aria-label="Search for tests or checkups"]' },
      SLOWED_TIMES,
    )
    // In the first run the server still compresses the files.
    if (run === 0) continue
    note('script before it (KB)', home.scriptKb)
    note('usable (cycles of the dots)', (home.usableMs - home.firstPictureMs) / CYCLE_MS, { atMost: 1.25 })
  }
})

bench('scrolling down Home', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning' })
  await expect(page.getByRole('heading', { name: 'WHY VELZIN?' })).toBeAttached()
  const length = () => pageList(page).evaluate(list => list.scrollHeight - list.clientHeight)

  for (let round = 0; round < ROUNDS; round++) {
    const way = await length()
    const down = await meter.measure(() => scrollBy(page, way))
    // On the first way down the sections ask for their products, and draw them.
    const when = round === 0 ? 'first time' : 'again'
    const isOutOfReach = round === 0
    note(`${when}: frames a second`, down.framesPerSecond, { atLeast: 55, isOutOfReach })
    note(`${when}: longest frame (ms)`, down.longestFrameMs, { atMost: 50, isOutOfReach })
    note(`${when}: components drawn`, down.components)
    // Scrolls back, since after a jump the list would draw all its rows for the first time again.
    await scrollBy(page, -(await length()))
  }

  const before = await meter.memoryMb()
  for (let round = 0; round < 10; round++)
    for (const way of [1, -1]) await scrollBy(page, way * (await length()))
  note('memory (MB)', before)
  note('memory after ten more times down and up (times as much)', (await meter.memoryMb()) / before, {
    atMost: 1.1,
  })
})

bench('collapsing the header', async ({ app, company, page, meter, note }) => {
  // Nothing in these sections moves by itself, and no report changes their near flag.
  const sections = Array.from({ length: 12 }, (_, id) => ({
    id,
    order: id,
    enable: true,
    key: 'BrandPrimaryL',
    data: { title: 'Banner' },
  }))
  company.remoteConfig.set('HOMEPAGE_CONFIG', { oldUser: { default: { sections } } })
  switchOffHelp(company)
  await app.open({ as: 'returning' })
  await expect(page.getByRole('button', { name: 'Banner' })).toHaveCount(sections.length)

  for (let round = 0; round < ROUNDS; round++)
    for (const way of [COLLAPSE, -COLLAPSE]) {
      const collapse = await meter.measure(() => scrollBy(page, way), { thenMs: REPORT_MS })
      note('frames a second', collapse.framesPerSecond, { atLeast: 55 })
      note('sections redrawn', await collapse.redrawn(pageRows(page).getByRole('button')), { atMost: 0 })
      note('commits, with the reports', collapse.commits)
      note('components drawn, with the reports', collapse.components)
    }
})

bench('a report of the viewed row on the page of tests', async ({ app, page, meter, note }) => {
  await app.open({ as: 'returning' })
  await app.tab('Tests').tap()
  await expect(pageList(page).getByRole('button', { name: 'Kidney' })).toBeAttached()
  for (let round = 0; round <= ROUNDS; round++)
    for (const way of [COLLAPSE, -COLLAPSE]) {
      const report = await meter.measure(() => scrollBy(page, way), { thenMs: REPORT_MS })
      // The first round brings the products.
      if (round === 0) continue
      note('frames a second', report.framesPerSecond, { atLeast: 55 })
      note('cards redrawn', await report.redrawn(pageList(page).getByTestId('product-card')), { atMost: 0 })
      note('components drawn', report.components)
    }
})
