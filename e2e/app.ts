import { type BrowserContext, type Page, test as base } from '@playwright/test'
import { type Company, startCompany } from '../services/company'
import { KNOWN_NUMBERS, POSITIONS } from '../services/data/knownCustomers'
import { serveSite } from '../services/site'

export { expect } from '@playwright/test'

type Start = {
  /** Signed in before the app opens, as if on an earlier day. */
  as?: keyof typeof KNOWN_NUMBERS
  /** Where the phone is; 'refused' when the customer keeps that to herself. */
  at?: keyof typeof POSITIONS | 'refused'
  /** What the phone's clock says. */
  now?: string
  /** Other settings than the company's own. */
  settings?: Record<string, string>
}

/** The built app in a browser of phone size, with a company of its own. */
class App {
  private site?: Awaited<ReturnType<typeof serveSite>>

  constructor(
    readonly page: Page,
    private readonly context: BrowserContext,
    private readonly company: Company,
  ) {}

  async open({ as, at = 'bengaluru', now, settings }: Start = {}) {
    this.site = await serveSite({ folder: 'dist/web', settings: { ...this.company.settings, ...settings } })
    if (at !== 'refused') {
      await this.context.setGeolocation(POSITIONS[at])
      await this.context.grantPermissions(['geolocation'])
    }
    if (now) await this.page.clock.install({ time: new Date(now) })
    if (as) await this.signIn(KNOWN_NUMBERS[as])
    await this.page.goto(this.site.url)
  }

  /** Puts into the phone's store what an earlier sign-in left there. */
  private async signIn(mobileNumber: string) {
    const { access, refresh } = this.company.signIn(mobileNumber)
    const auth = { accessToken: access, refreshToken: refresh, isLoggedIn: true, has_onboarded: true }
    const stored = { 'fast/auth': { version: 1, state: auth } }
    await this.context.addInitScript(slices => {
      if (localStorage.getItem('fast/auth')) return
      for (const [key, slice] of Object.entries(slices)) localStorage.setItem(key, JSON.stringify(slice))
    }, stored)
  }

  async close() {
    await this.site?.close()
  }
}

export const test = base.extend<{ company: Company; app: App }>({
  company: async ({}, use) => {
    const company = await startCompany()
    await use(company)
    await company.close()
  },
  app: async ({ page, context, company }, use) => {
    const app = new App(page, context, company)
    await use(app)
    await app.close()
  },
})
