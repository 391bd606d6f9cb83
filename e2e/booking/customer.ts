import type { BrowserContext, Locator } from '@playwright/test'
import type { Company } from '../../services/company'
import { type App, expect } from '../support/app'

/** A screen, sheet or message that a customer may see. */
export type View = {
  /** An element that she sees only there. */
  sign: (customer: Customer) => Locator
  act: (customer: Customer) => Promise<unknown>
  /** This isn't a step of hers: the app tells her something, or asks her to try again. */
  isNotice?: true
}

/** All views that a customer may meet. Views that cover others come first. */
export type Views = Record<string, View>

/** A view in which she only presses a button. */
export const pressing = (sign: View['sign'], isNotice?: true): View => ({
  sign,
  act: customer => customer.press(sign(customer)),
  isNotice,
})

export type Trouble = {
  begin?: (customer: Customer) => unknown
  /** Called when she reaches a step for the first time. */
  atStep?: (customer: Customer) => unknown
  /** Called when she has just finished that step's task. */
  meanwhile?: (customer: Customer) => unknown
  press?: (target: Locator) => Promise<unknown>
}

const MOST_LOOKS = 120
const MOST_TRIES = 20
const LONGEST_WAIT_MS = 60_000
/** If nothing happens for this long, she presses again. */
const PATIENCE_MS = 4_000

/** A customer with a goal. She goes on from any view that she meets. */
export class Customer {
  /** The views that she has seen, in order. */
  readonly way: string[] = []
  private readonly known = new Set<string>()

  constructor(
    readonly number: string,
    readonly app: App,
    readonly company: Company,
    readonly context: BrowserContext,
    readonly trouble: Trouble,
  ) {}

  get page() {
    return this.app.page
  }

  button = (name: string | RegExp) => this.page.getByRole('button', { name, exact: true })

  press = (target: Locator) => {
    const seen = target.filter({ visible: true }).first()
    return this.trouble.press?.(seen) ?? seen.click({ timeout: PATIENCE_MS })
  }

  type = (field: Locator, text: string) => field.fill(text, { timeout: PATIENCE_MS })

  async goTo(goal: string, views: Views) {
    while (this.way.length < MOST_LOOKS) {
      const name = await this.look(views)
      this.way.push(name)
      if (name === goal) return
      const { act, isNotice } = views[name]!
      const isNew = !isNotice && !this.known.has(name)
      this.known.add(name)
      if (isNew) {
        await this.trouble.atStep?.(this)
        if ((await this.look(views)) !== name) continue
      }
      const lately = this.way.slice(-MOST_TRIES)
      if (lately.length === MOST_TRIES && new Set(lately).size === 1) break
      // The element may have gone or be covered by now. She notices that at her next look.
      await act(this).catch(() => undefined)
      if (isNew) await this.trouble.meanwhile?.(this)
      await this.waitForChange(name, views)
    }
    throw new Error(`She doesn’t get on: ${this.way.join(', ')}`)
  }

  private async seen(views: Views): Promise<string | undefined> {
    for (const [name, { sign }] of Object.entries(views))
      if (await sign(this).filter({ visible: true }).first().isVisible()) return name
    return undefined
  }

  private async look(views: Views): Promise<string> {
    let seen: string | undefined
    const message = `something to go on with after ${this.way.join(', ')}`
    await expect
      .poll(async () => (seen = await this.seen(views)), { message, timeout: LONGEST_WAIT_MS })
      .toBeDefined()
    return seen!
  }

  private async waitForChange(name: string, views: Views) {
    const end = Date.now() + PATIENCE_MS
    while (Date.now() < end && (await this.seen(views)) === name) await this.page.waitForTimeout(100)
  }
}
