import type { CDPSession, Page } from '@playwright/test'

declare global {
  interface Window {
    timersUnderWay: Set<unknown>
  }
}

/** Notes which timers are running. Call this before the app starts. */
export const watchTimers = (page: Page) =>
  page.addInitScript(() => {
    const underWay = (window.timersUnderWay = new Set<unknown>())
    const { setTimeout, setInterval, clearTimeout, clearInterval } = window
    type Begin = (run: () => void, ms?: number) => unknown
    const start =
      (begin: Begin, isOnce: boolean) =>
      (run: (...given: unknown[]) => void, ms?: number, ...given: unknown[]) => {
        const timer = begin(() => {
          if (isOnce) underWay.delete(timer)
          run(...given)
        }, ms)
        underWay.add(timer)
        return timer
      }
    const stop = (end: (timer?: number) => void) => (timer?: number) => {
      underWay.delete(timer)
      end(timer)
    }
    Object.assign(window, {
      setTimeout: start(setTimeout, true),
      setInterval: start(setInterval, false),
      clearTimeout: stop(clearTimeout),
      clearInterval: stop(clearInterval),
    })
  })

/** The page's timers, nodes and listeners after a garbage collection. */
export async function leftovers(page: Page, devtools: CDPSession) {
  await devtools.send('HeapProfiler.collectGarbage')
  const { metrics } = await devtools.send('Performance.getMetrics')
  const count = (kind: string) => metrics.find(({ name }) => name === kind)?.value ?? NaN
  return {
    nodes: count('Nodes'),
    listeners: count('JSEventListeners'),
    timers: await page.evaluate(() => window.timersUnderWay.size),
  }
}
