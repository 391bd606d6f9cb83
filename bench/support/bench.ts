import type { CDPSession, Locator, Page } from '@playwright/test'
import { test as journey } from '../../e2e/support/app'
import type { Company } from '../../services/company'
import type { RequestFilter } from '../../services/server/requestFilter'
import { Figures, percentile } from './figures'
import { listenToReact, record, watchFor } from './inPage'

/** The goals are for a modest phone. Its processor is this many times slower. */
export const SLOWED_TIMES = 4

export const slowDown = (devtools: CDPSession, times: number) =>
  devtools.send('Emulation.setCPUThrottlingRate', { rate: times })

/**
 * Before a measurement, earlier work gets this much time to end. It can't wait for complete rest, since some drawings
 * never stop.
 */
const SETTLING_MS = 1_000

type Extent = {
  /** A CSS selector for the element that the measurement waits for. */
  until?: string
  /** Measures this much longer, for an animation or for a request that is held back. */
  thenMs?: number
}

class Meter {
  constructor(
    private readonly page: Page,
    private readonly devtools: CDPSession,
    private readonly company: Company,
  ) {}

  /** Calls `act` on the slowed processor. Frames count from the first touch or key. */
  async measure(act: () => Promise<unknown>, { until, thenMs = 0 }: Extent = {}) {
    const { page, devtools, company } = this
    await page.waitForTimeout(SETTLING_MS)
    const earlier = new Set(company.log.entries)
    if (until) await page.evaluate(watchFor, until)
    await slowDown(devtools, SLOWED_TIMES)
    await page.evaluate(record)

    await act()
    const shownAt = until ? await page.evaluate(() => window.sighted) : NaN
    const recording = await page.evaluateHandle(async ms => {
      // A frame can be measured only when the next one has begun.
      await new Promise(resolve => setTimeout(() => requestAnimationFrame(resolve), ms))
      return window.stopRecording()
    }, thenMs)
    await slowDown(devtools, 1)

    const { frames, touchedAt, pressedAt, commits, components } = await recording.jsonValue()
    const answers = await page.evaluate(() =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map(
        ({ name, responseEnd }) => ({ url: name, at: responseEnd }),
      ),
    )
    const framesMs = frames
      .slice(1)
      .flatMap((end, index) => (end > (touchedAt ?? 0) ? end - frames[index]! : []))
    const sent = new Set(company.log.entries.filter(entry => !earlier.has(entry)))
    return {
      framesPerSecond: (1000 * framesMs.length) / framesMs.reduce((sum, ms) => sum + ms, 0),
      longestFrameMs: percentile(framesMs, 1),
      /** 95% of the frames took at most this long. */
      usualFrameMs: percentile(framesMs, 0.95),
      shownAfterPressMs: shownAt - (pressedAt ?? NaN),
      shownAfterAnswerMs: (path: string) =>
        shownAt - (answers.findLast(({ url, at }) => url.includes(path) && at < shownAt)?.at ?? NaN),
      commits,
      /** The number of components that were drawn, for the first time or again. A `View` counts, too. */
      components,
      /** The number of these cards, rows or buttons that were drawn again, wholly or in part. */
      redrawn: (parts: Locator) =>
        parts.evaluateAll(
          (elements, { redrawn }) =>
            elements.filter(element => [...redrawn].some(node => element.contains(node))).length,
          recording,
        ),
      requests: (filter?: RequestFilter) => company.log.find(filter).filter(entry => sent.has(entry)).length,
    }
  }

  /** The memory that the app's scripts use after a garbage collection. */
  async memoryMb() {
    await this.page.waitForTimeout(SETTLING_MS)
    await this.devtools.send('HeapProfiler.collectGarbage')
    return (await this.devtools.send('Runtime.getHeapUsage')).usedSize / 1e6
  }
}

/** A journey that measures. It fails if a step fails, but never because of a figure. */
export const bench = journey.extend<{ meter: Meter; note: Figures['note'] }>({
  meter: async ({ page, context, company }, use) => {
    await page.addInitScript(listenToReact)
    await use(new Meter(page, await context.newCDPSession(page), company))
  },
  note: async ({}, use, { title }) => {
    const figures = new Figures()
    await use(figures.note)
    console.log(`\n    ${title}\n${figures}\n`)
  },
})
