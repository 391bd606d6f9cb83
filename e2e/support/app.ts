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
  /** Signed in before the app opens, as if on an earlier day. */
  as?: keyof typeof KNOWN_NUMBERS
  /** false: what the phone keeps doesn't say that she may use the app. */
  hasOnboarded?: boolean
  /** The tests and the checkups in her cart since an earlier day. */
  cart?: StoredItems
  checkups?: StoredItems
  /** More that the phone has kept, by the name of its slice. */
  kept?: Record<string, object>
  /** false: she has not rated the app, so Home asks her about a completed order. */
  hasRated?: boolean
  /** Where the phone is; 'refused' when the customer keeps that to herself. */
  at?: keyof typeof POSITIONS | 'refused'
  /** What the phone's clock says. */
  now?: string
  /** Other settings than the company's own. */
  settings?: Record<string, string>
  /** For a journey that looks at the start: the loading dots finish their cycle, as they do for a customer. */
  wholeStart?: boolean
  /** The folder of another build. */
  build?: string
}

/** What the services call the sending of an event. */
const EVENT_CALLS = ['logEvent', 'event', 'track']

/** The built app in a browser of phone size, with a company of its own. */
export class App {
  /** Otherwise a journey fails when anything could not be drawn, however well the app bears it. */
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

  /** What the phone keeps of a slice for the next start. */
  kept = (slice: string) =>
    this.page.evaluate(key => JSON.parse(localStorage.getItem(key) ?? '{}').state, `fast/${slice}`)

  /** A button of the bar at the lower edge. */
  tab = (name: string) => this.page.getByRole('tab', { name })

  /** Checks what is shown with axe-core. Wait for the screen first; the page's clock must be running. */
  expectAccessible = () => expectAccessible(this.page)

  /** What the company's books and log show to have gone wrong since the app opened, a sentence for each. */
  audit = () => auditBooks(this.company, this.presses)

  /** The names of all events that an analytics service has received, in order. */
  eventsAt = (service: AnalyticsService) =>
    this.company.analytics[service].flatMap(({ call, name }) =>
      name && EVENT_CALLS.includes(call) ? name : [],
    )

  /** What crash reporting has heard of throws while drawing. */
  drawingErrors = () =>
    this.company.analytics.bugsnag.filter(({ message }) => String(message).endsWith('could not be drawn'))

  private signIn(mobileNumber: string, hasOnboarded: boolean) {
    const { access, refresh } = this.company.signIn(mobileNumber)
    return { accessToken: access, refreshToken: refresh, isLoggedIn: true, has_onboarded: hasOnboarded }
  }

  /** Puts into the phone's store what earlier days left there. */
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
 * The page tells the app when its dots began, and the app, once ready, waits for their cycle to end. Here they always
 * began almost a cycle ago: see LoadingDots.web.tsx.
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
