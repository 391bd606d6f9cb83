import type { Browser } from '@playwright/test'
import { App } from '../../e2e/support/app'
import type { Company } from '../../services/company'
import { slowDown } from './bench'
import { watchFor } from './inPage'

/** One cycle of the loading dots. */
export const CYCLE_MS = 1335

/** Starts an app on a phone that has never fetched its files. */
export async function start(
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
