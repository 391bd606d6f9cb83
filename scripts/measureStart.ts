/*
 * Loads each built app several times in Chromium, at three processor speeds, and prints a table of
 * medians for each speed. A script put into the page marks the moment when the app is usable and
 * reports it on the console. The runner waits for that message and only then reads the page's own
 * timings. Apps and runs follow one another, so that they don't compete for the processor.
 */
import { type Browser, chromium, type Page } from '@playwright/test'
import { type Company, startCompany } from '../services/company'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { serveSite } from '../services/site'

const RUNS = 5
const CYCLE_MS = 1335

type Start = {
  /** Compressed script that had to arrive before anything could be seen, and in all. */
  scriptBeforePictureKb: number
  scriptKb: number
  firstPictureMs: number
  usableMs: number
}

const USABLE = 'usable'

/**
 * Notes the frame in which something to press or read stands on the page, and says so on the console. To ask the page
 * again and again would slow it.
 */
const noteUsable = ([selector, name]: [string, string]) => {
  const sight = new IntersectionObserver(entries => {
    const seen = entries.find(({ isIntersecting }) => isIntersecting)
    if (!seen) return
    sight.disconnect()
    // The mark gets the time that the observer noted for the sighting. This callback may run
    // later, above all on a slowed processor.
    performance.mark(name, { startTime: seen.time })
    console.info(name)
  })
  // This runs before the page's own scripts, when the element isn't there yet. The first match is
  // watched, and later ones are ignored.
  const arrival = new MutationObserver(() => {
    const element = document.querySelector(selector)
    if (!element) return
    arrival.disconnect()
    sight.observe(element)
  })
  arrival.observe(document, { childList: true, subtree: true })
}

async function readStart(page: Page): Promise<Start> {
  return page.evaluate(async usable => {
    const firstPictureMs = await new Promise<number>(resolve => {
      // The first paint has usually passed by now. Without `buffered`, the observer might never
      // report it, and the promise would stay open.
      const paints = new PerformanceObserver(list => resolve(list.getEntries()[0]!.startTime))
      paints.observe({ type: 'paint', buffered: true })
    })
    const scripts = performance
      .getEntriesByType('resource')
      .map(entry => entry as PerformanceResourceTiming)
      .filter(({ name, startTime }) => name.endsWith('.js') && startTime < performance.now())
    // Sums the bodies as they were sent, still compressed. A KB has 1000 bytes here: 2500 bytes
    // give 2.5.
    const kb = (entries: PerformanceResourceTiming[]) =>
      entries.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1000
    return {
      firstPictureMs,
      usableMs: performance.getEntriesByName(usable)[0]!.startTime,
      scriptBeforePictureKb: kb(scripts.filter(({ responseEnd }) => responseEnd < firstPictureMs)),
      scriptKb: kb(scripts),
    }
  }, USABLE)
}

/**
 * Sorts a copy. Of five values it takes index 2, the third smallest. Of an even number it would
 * take the upper of the middle two.
 */
const median = (values: number[]) =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)]!

const apps = [
  { name: 'empty app', folder: 'dist/empty', usable: '[data-testid=ready]' },
  { name: 'Patient, returning customer', folder: 'dist/web', usable: '[role=tab]' },
]

async function measure(
  browser: Browser,
  company: Company,
  { folder, usable }: (typeof apps)[number],
  slowedTimes: number,
) {
  const { access, refresh } = company.signIn(KNOWN_NUMBERS.returning)
  const auth = { accessToken: access, refreshToken: refresh, isLoggedIn: true, has_onboarded: true }
  const returningCustomer = JSON.stringify({ version: 1, state: auth })
  const site = await serveSite({ folder, settings: company.settings })
  const starts: Start[] = []
  // Counts from 0 up to and including RUNS, so the page loads six times and five of the loads
  // count.
  for (let run = 0; run <= RUNS; run++) {
    // A new context has an empty cache and storage, so each run downloads everything again.
    const context = await browser.newContext({ viewport: { width: 360, height: 740 }, isMobile: true })
    // The compiler marks functions by this name, also those that are sent into the page.
    await context.addInitScript({ content: 'globalThis.__name = marked => marked' })
    await context.addInitScript(state => localStorage.setItem('fast/auth', state), returningCustomer)
    await context.addInitScript(noteUsable, [usable, USABLE] as [string, string])
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowedTimes })
    // Starts to listen before the page loads, or a quick app's message could be missed.
    await Promise.all([
      page.waitForEvent('console', message => message.text() === USABLE),
      page.goto(site.url, { waitUntil: 'commit' }),
    ])
    // Must come after the message, since `readStart` expects the mark to exist.
    const start = await readStart(page)
    // The first run warms the server's compressed files.
    if (run > 0) starts.push(start)
    await context.close()
  }
  await site.close()
  const of = (key: keyof Start) => Math.round(median(starts.map(start => start[key])))
  return {
    'script before first picture (KB)': of('scriptBeforePictureKb'),
    'script (KB)': of('scriptKb'),
    'first picture (ms)': of('firstPictureMs'),
    'usable (ms)': of('usableMs'),
    'cycles of the dots': Number(((of('usableMs') - of('firstPictureMs')) / CYCLE_MS).toFixed(2)),
  }
}

async function compareStarts() {
  const company = await startCompany()
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: ['--no-sandbox'],
  })
  for (const slowedTimes of [1, 4, 6]) {
    console.log(slowedTimes === 1 ? '\nThis machine' : `\nProcessor slowed ${slowedTimes} times`)
    const rows: Record<string, Awaited<ReturnType<typeof measure>>> = {}
    for (const app of apps) rows[app.name] = await measure(browser, company, app, slowedTimes)
    console.table(rows)
  }
  await browser.close()
  await company.close()
}

void compareStarts()
