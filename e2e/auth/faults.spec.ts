import type { BrowserContext, Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { askForCode, codeField } from '../support/signInSteps'

/**
 * Each step from the first start to the tabs: the element that shows it, the button that ends it, and the path of its
 * request.
 */
const STEPS = {
  welcome: { sign: 'Login/Signup', button: 'Login/Signup', path: undefined },
  number: { sign: 'Mobile number', button: 'Continue', path: '/user/otp/generate/' },
  code: { sign: 'One-time password, 4 digits', button: 'Proceed', path: '/user/otp/validate/' },
  name: { sign: 'Full Name', button: 'Done', path: '/customer/' },
  tabs: { sign: 'Home', button: 'Tests', path: undefined },
}

type Step = keyof typeof STEPS
type Road = { who: string; number: string; version: 'v1' | 'v2'; steps: Step[] }

const FOR_NEW: Step[] = ['welcome', 'number', 'code', 'name', 'tabs']
const FOR_KNOWN: Step[] = ['welcome', 'number', 'code', 'tabs']

const ROADS: Road[] = [
  { who: 'a new customer', number: '9876543210', version: 'v2', steps: FOR_NEW },
  { who: 'a new customer among sheets', number: '9876543210', version: 'v1', steps: FOR_NEW },
  { who: 'a returning customer', number: KNOWN_NUMBERS.returning, version: 'v2', steps: FOR_KNOWN },
]

/** These notices may open over any step. Each has the name of the button that closes it. */
const NOTICES = {
  'No internet connection': 'Try again',
  // The app couldn't ask for her city.
  'Please choose from our set of serviceable locations': 'Close',
}

/** A customer who tries again whenever the app asks her to. */
class Customer {
  /** For each step, how often it has led to the next one. */
  readonly taken = { welcome: 0, number: 0, code: 0, name: 0, tabs: 0 }
  /** Resolves when the app has told her of a fault. */
  told?: Promise<unknown>

  constructor(
    readonly road: Road,
    readonly page: Page,
    readonly context: BrowserContext,
    readonly company: Company,
  ) {}

  at = (step: Step) => this.page.getByLabel(STEPS[step].sign, { exact: true })
  press = (step: Step) => this.page.getByLabel(STEPS[step].button, { exact: true }).click()

  async follow(steps: Step[], { atStep, meanwhile }: Fault = {}) {
    for (const step of steps) {
      await this.at(step).waitFor()
      await atStep?.(this, step)
      const text = this.textFor(step)
      if (text) await this.at(step).fill(text)
      // The app sends a complete code by itself.
      if (step !== 'code') await this.press(step)
      await meanwhile?.(this, step)
      await this.insist(step, text)
      this.taken[step] += 1
    }
  }

  private textFor(step: Step) {
    if (step === 'number') return this.road.number
    if (step === 'code') return this.company.otpFor(this.road.number)
    return step === 'name' ? 'Asha Rao' : undefined
  }

  private async insist(step: Step, text?: string) {
    const next = this.road.steps[this.road.steps.indexOf(step) + 1]
    const request = this.page.getByText(/try again/i)
    while (next) {
      await this.at(next).or(request).filter({ visible: true }).first().waitFor()
      if (await this.at(next).isVisible()) return
      if (text) await expect(this.at(step)).toHaveValue(text)
      await this.press(step)
    }
  }
}

type Fault = {
  begin?: (customer: Customer) => unknown
  atStep?: (customer: Customer, step: Step) => unknown
  /** Called when she has finished the step's task. */
  meanwhile?: (customer: Customer, step: Step) => unknown
}

const FAULTS: Record<string, Fault> = {
  'every request takes three seconds, and she presses again': {
    begin: ({ company }) => company.faults.add({ harm: { kind: 'slow', ms: 3_000 } }),
    async meanwhile(customer, step) {
      if (!STEPS[step].path) return
      await customer.at(step).press('Enter')
      await customer.press(step)
    },
  },
  'she closes the app at each step, and opens it again': {
    async atStep(customer, step) {
      const { page, road } = customer
      await page.reload()
      const isKept = step === 'tabs' || (step === 'name' && road.version === 'v2')
      if (!isKept) await customer.follow(road.steps.slice(0, road.steps.indexOf(step)))
      await customer.at(step).waitFor()
    },
  },
  'the connection goes at each step, and comes back': {
    async atStep(customer) {
      const { context, page } = customer
      await context.setOffline(true)
      // Begins to watch now, and without a locator. Before each action with a locator the notice is closed, and its
      // text would be gone.
      customer.told = page.waitForFunction(() => /not connected|no internet/i.test(document.body.innerText))
    },
    async meanwhile({ context, told }) {
      await told
      await context.setOffline(false)
    },
  },
  'every third request is refused': {
    begin: ({ company }) => company.faults.add({ every: 3, harm: { kind: 'refused', status: 500 } }),
  },
  'her tokens expire at each step': {
    begin: ({ context, company }) =>
      context.route('**/user/otp/validate/', async route => {
        const response = await route.fetch()
        company.tokens.expire()
        await route.fulfill({ response })
      }),
    atStep: ({ company }) => company.tokens.expire(),
  },
}

for (const [what, fault] of Object.entries(FAULTS))
  for (const road of ROADS)
    test(`${what}: ${road.who} comes to the tabs`, async ({ app, company, context, page }) => {
      company.remoteConfig.set('APP_UPDATE_CONFIG', { onBoarderingVersion: road.version })
      const customer = new Customer(road, page, context, company)
      for (const [notice, button] of Object.entries(NOTICES))
        await page.addLocatorHandler(page.getByText(notice), () =>
          page.getByRole('button', { name: button }).click(),
        )
      await fault.begin?.(customer)
      await app.open()
      await customer.follow(road.steps, fault)
      await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')

      for (const step of road.steps) {
        const { path } = STEPS[step]
        const accepted = company.log
          .find({ path, method: 'POST' })
          .filter(({ status = 0 }) => status >= 200 && status < 300)
        if (path) expect(accepted, `what was sent to ${path}`).toHaveLength(customer.taken[step])
      }
    })

test('if the record never comes, the app says so, and she can log out', async ({ app, company, page }) => {
  await app.open({ now: '2026-03-09T08:00' })
  await askForCode(page, KNOWN_NUMBERS.returning)
  company.faults.add({ path: '/customer/', harm: { kind: 'unanswered' } })
  await codeField(page).fill(company.otpFor(KNOWN_NUMBERS.returning))
  await expect.poll(() => company.log.find({ path: '/customer/' })).not.toEqual([])
  await page.clock.fastForward('00:10')
  await expect(page.getByText('This is taking longer than usual')).toBeVisible()
  await app.expectAccessible()
  await page.getByRole('button', { name: 'Log Out' }).click()
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
})
