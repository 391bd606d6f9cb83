import { type BrowserContext, expect, type Page, test as base } from '@playwright/test'
import { type Company, startCompany } from '../../services/company'
import { KNOWN_NUMBERS, POSITIONS } from '../../services/data/knownCustomers'
import type { AnalyticsService } from '../../services/outside/analyticsLog'
import { serveApp } from '../../services/server/serveApp'
import { expectAccessible } from './accessibility'
import { auditBooks, type Press, watchPresses } from './audit'
import { storedCart, type StoredItems } from './storedCart'

export { expect }

type Start = {
  /** Signs the customer in before the app opens, as if on an earlier day. */
  as?: keyof typeof KNOWN_NUMBERS
  /** false: the phone's stored data don't say that she may use the app. */
  hasOnboarded?: boolean
  /** The tests and the checkups in her cart since an earlier day. */
  cart?: StoredItems
  checkups?: StoredItems
  /** Other stored data, by the name of their slice. */
  kept?: Record<string, object>
  /** false: she has not rated the app, so Home asks her about a completed order. */
  hasRated?: boolean
  /** The phone's position, or 'refused' if the customer doesn't share it. */
  at?: keyof typeof POSITIONS | 'refused'
  /** The time on the phone's clock. */
  now?: string
  /** Settings that replace the company's own. */
  settings?: Record<string, string>
  /** For a journey that looks at the start: the loading dots finish their cycle, as on a customer's phone. */
  wholeStart?: boolean
  /** The folder of another build. */
  build?: string
}

/** The services' names for sending an event. */
const EVENT_CALLS = ['logEvent', 'event', 'track']

/** The built app in a browser of phone size, with a company of its own. */
export class App {
  /** Set this if the journey makes a part of the app fail. Otherwise the journey fails if anything can't be drawn. */
  breaksOnPurpose = false
  private site?: Awaited<ReturnType<typeof serveApp>>
  private presses: Press[] = []

  constructor(
    readonly page: Page,
    private readonly context: BrowserContext,
    private readonly company: Company,
  ) {}

  async open(start: Start = {}) {
    const { as, hasOnboarded = true, hasRated = true, at = 'bengaluru', now, settings } = start
    this.site = await serveApp({
      folder: start.build ?? process.env.PATIENT_BUILD ?? 'dist/web',
      settings: { ...this.company.settings, BROWSER_SAFE_AREAS: 'true', ...settings },
    })
    if (at !== 'refused') {
      await this.context.setGeolocation(POSITIONS[at])
      await this.context.grantPermissions(['geolocation'])
    }
    this.presses = await watchPresses(this.context, this.company)
    if (!start.wholeStart) await this.context.addInitScript(keepDotsAtCycleEnd)
    if (now) await this.page.clock.install({ time: new Date(now) })
    const customer = as && {
      auth: this.signIn(KNOWN_NUMBERS[as], hasOnboarded),
      ...storedCart(start.cart, start.checkups),
    }
    await this.keep({ appRating: { appRated: hasRated }, ...customer, ...start.kept }, this.site.url)
    await this.page.goto(this.site.url)
  }

  /** The page that shows the whole kit, in place of the app. */
  async openKit(settings?: Start['settings']) {
    await this.page.addInitScript(() => history.replaceState(null, '', '#kit'))
    await this.open({ settings: { SHOW_KIT: 'true', ...settings } })
    await this.page.getByRole('heading', { name: 'Colours' }).waitFor()
  }

  /** Ends the app and opens it again. */
  async restart() {
    await this.page.reload()
  }

  /**
   * The customer opens another app, and comes back after this time by the phone's and the company's clock. For a longer
   * absence, open the app with `now`. `meanwhile` is what happens at the company.
   */
  async leaveFor(ms = 0, meanwhile: () => unknown = () => undefined) {
    await this.show('hidden')
    this.company.letPass(ms)
    await meanwhile()
    if (ms > 0) await this.page.clock.fastForward(ms)
    await this.show('visible')
  }

  private show = (state: DocumentVisibilityState) =>
    this.page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)

  /** The stored data of a slice, as the next start will read them. */
  kept = (slice: string) =>
    this.page.evaluate(key => JSON.parse(localStorage.getItem(key) ?? '{}').state, `fast/${slice}`)

  /** A button of the bar at the lower edge. */
  tab = (name: string) => this.page.getByRole('tab', { name })

  /** Checks the present screen with axe-core. Wait for the screen first. The page's clock must be running. */
  expectAccessible = () => expectAccessible(this.page)

  /** All faults in the company's books and log since the app opened, one sentence for each. */
  audit = () => auditBooks(this.company, this.presses)

  /** The names of all events that an analytics service has received, in order. */
  eventsAt = (service: AnalyticsService) =>
    this.company.analytics[service].flatMap(({ call, name }) =>
      name && EVENT_CALLS.includes(call) ? name : [],
    )

  /** The errors while drawing that crash reporting has received. */
  drawingErrors = () =>
    this.company.analytics.bugsnag.filter(({ message }) => String(message).endsWith('could not be drawn'))

  private signIn(mobileNumber: string, hasOnboarded: boolean) {
    const { access, refresh } = this.company.signIn(mobileNumber)
    return { accessToken: access, refreshToken: refresh, isLoggedIn: true, has_onboarded: hasOnboarded }
  }

  /** Fills the phone's store with data from earlier days. */
  private async keep(slices: Record<string, object>, address: string) {
    const stored = Object.entries(slices).map(([name, state]) => [
      `fast/${name}`,
      JSON.stringify({ version: 1, state }),
    ])
    await this.context.addInitScript(
      ({ address, stored }) => {
        if (!address.startsWith(location.origin)) return
        const isFirstStart = !localStorage.getItem('fast/appRating')
        if (!isFirstStart) return
        for (const [key, text] of stored) localStorage.setItem(key!, text!)
      },
      { address, stored },
    )
  }

  async close() {
    await this.site?.close()
  }
}

/**
 * The page tells the app when its dots began to move, and the app waits for the end of their cycle. Here the cycle is
 * always nearly over: see LoadingDots.web.tsx.
 */
function keepDotsAtCycleEnd() {
  const almostACycleAgo = { valueOf: () => performance.now() - 1_275 }
  Object.defineProperty(window, 'loadingStartedAt', { value: almostACycleAgo })
}

export const test = base.extend<{ company: Company; app: App }>({
  company: async ({}, use) => {
    const company = await startCompany()
    await use(company)
    await company.close()
  },
  app: async ({ page, context, company }, use) => {
    const mistakes: string[] = []
    page.on('pageerror', error => mistakes.push(error.stack ?? error.message))
    const app = new App(page, context, company)
    await use(app)
    await app.close()
    expect(mistakes, 'errors that nobody caught').toEqual([])
    expect(company.log.astray, 'requests for what the company doesn’t have').toEqual([])
    if (!app.breaksOnPurpose) expect(app.drawingErrors(), 'what could not be drawn').toEqual([])
  },
})
