import type { Browser } from '@playwright/test'
import { App } from '../e2e/support/app'
import type { Company } from '../services/company'
import { bench, slowDown, SLOWED_TIMES } from './support/bench'
import { watchFor } from './support/inPage'

const RUNS = 5
const CYCLE_MS = 1335

const EMPTY_APP = { build: 'dist/empty', usable: '[data-testid=ready]' }
const PATIENT = { usable: '[role=tab]' }

for (const slowedTimes of [1, SLOWED_TIMES, 6])
  bench(
    `a returning customer’s start, processor slowed ${slowedTimes}×`,
    async ({ browser, company, note }) => {
      const atMost = (limit: number) => (slowedTimes === SLOWED_TIMES ? { atMost: limit } : undefined)
      for (let run = 0; run <= RUNS; run++) {
        // Turn by turn, so that both meet the machine in the same mood.
        const empty = await start(browser, company, EMPTY_APP, slowedTimes)
        const app = await start(browser, company, PATIENT, slowedTimes)
        // The first run has the server compress the files.
        if (run === 0) continue
        note('empty app: script (KB)', empty.scriptKb)
        note('empty app: first picture (ms)', empty.firstPictureMs)
        note('script before the first picture (KB)', app.scriptBeforePictureKb)
        note('script before the tabs (KB)', app.scriptKb)
        note('first picture (ms)', app.firstPictureMs)
        note('first picture (times the empty app’s)', app.firstPictureMs / empty.firstPictureMs, atMost(1.5))
        note('tabs usable (ms)', app.usableMs)
        // In the frame in which the first cycle ends.
        note('tabs usable (cycles of the dots)', (app.usableMs - app.firstPictureMs) / CYCLE_MS, atMost(1.01))
      }
    },
  )

/** On a phone that has never fetched the app's files. */
async function start(
  browser: Browser,
  company: Company,
  { build, usable }: { build?: string; usable: string },
  slowedTimes: number,
) {
  const context = await browser.newContext()
  const page = await context.newPage()
  const app = new App(page, context, company)
  await page.addInitScript(watchFor, usable)
  await slowDown(await context.newCDPSession(page), slowedTimes)
  await app.open({ as: 'returning', wholeStart: true, build })
  const figures = await page.evaluate(readStart)
  await context.close()
  await app.close()
  return figures
}

async function readStart() {
  const usableMs = await window.sighted
  const firstPictureMs = await new Promise<number>(resolve => {
    const paints = new PerformanceObserver(list => resolve(list.getEntries()[0]!.startTime))
    paints.observe({ type: 'paint', buffered: true })
  })
  const compressedKbUntil = (time: number) =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < time)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize / 1000, 0)
  return {
    firstPictureMs,
    usableMs,
    scriptBeforePictureKb: compressedKbUntil(firstPictureMs),
    scriptKb: compressedKbUntil(usableMs),
  }
}
