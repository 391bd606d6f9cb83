/*
 * Defines one test per seed, in which a simulated customer takes random steps through the app.
 * Each round picks a step, performs it, notes the screen it led to, and at intervals checks the
 * books and looks for dead ends. The steps share one `walk` object, which carries the press counts
 * and the present trouble from round to round. Problems are collected as complaints, and the test
 * fails for them only at the end.
 */
import { writeFileSync } from 'node:fs'
import { cartWithAddress } from '../e2e/slots/slotSteps'
import { expect, test } from '../e2e/support/app'
import { RouteNames } from '../src/core/navigation/routeNames'
import { Chance } from './chance'
import { screenInFront } from './openScreens'
import { PARTS } from './places'
import { findDeadEnd, inTime } from './rest'
import { answerSystem, changeCustomer, endTrouble, openPlace, stepsOf, type Walk } from './steps'

/**
 * With WANDER_SEED=5 and WANDER_WALKS=3, the seeds 5, 6 and 7 run.
 */
const FIRST_SEED = Number(process.env.WANDER_SEED ?? 1)
const WALKS = Number(process.env.WANDER_WALKS ?? 2)
const STEPS_TO_TAKE = Number(process.env.WANDER_STEPS ?? 300)
const STEPS_TOLD = 25
const STEPS_TO_AUDIT = 20
/** The books are complete only when the last requests have their answers, even slow ones. */
const ANSWERS_TAKE_MS = 3_000
const STEPS_TO_REST = 60
/** The greatest number of steps before a customer signs in. */
const STEPS_OUTSIDE = 12

const CUSTOMERS = ['returning', 'returning', 'ordering', 'doubled', 'delhi'] as const
const CART = [40, 41, 139, 79]

for (let seed = FIRST_SEED; seed < FIRST_SEED + WALKS; seed++)
  test(`walk ${seed}`, async ({ app, company, context, page }, testInfo) => {
    const chance = new Chance(seed)
    // A name in WANDER_PART that isn't a part is ignored, and the seed decides.
    const part = PARTS.find(name => name === process.env.WANDER_PART) ?? PARTS[seed % PARTS.length]!
    // To order, the customer needs an address in a served place. For the other parts she needs earlier orders and
    // records.
    const as = part === 'funnel' ? 'returning' : chance.pick(CUSTOMERS)
    const walk: Walk = {
      app,
      company,
      context,
      page,
      chance,
      part,
      pressed: new Map(),
      troubleEndsIn: 0,
    }
    const steps = stepsOf(part)
    // This is both the log and the step counter. Two entries precede the loop, so a limit of 300
    // leaves 298 steps.
    const told: string[] = []
    const seen = new Map<string, number>()
    const complaints = new Set<string>()

    async function complain(complaint: string) {
      if (complaints.has(complaint)) return
      // The complaint is added before the screenshot is awaited, so the same complaint arriving
      // meanwhile is dropped.
      complaints.add(complaint)
      const file = testInfo.outputPath(`complaint-${complaints.size}.png`)
      await page.screenshot({ path: file }).catch(() => undefined)
      console.log(
        `\n✗ seed ${seed}, step ${told.length}: ${complaint}\n  ${file}\n  ${told.slice(-STEPS_TOLD).join('\n  ')}\n`,
      )
    }
    page.on(
      'pageerror',
      error => void complain(`nobody caught ${error.name} "${error.message}": ${error.stack}`),
    )

    answerSystem(walk)
    const cart = CART.slice(0, chance.between(part === 'funnel' ? 1 : 0, 4))
    await app.open({ as, ...(part === 'funnel' ? cartWithAddress(cart) : { cart }) })
    const home = page.url()
    const openedAt = company.now()
    await app.tab('Home').waitFor()
    told.push(`${as} begins with ${part}`, (await inTime('the first place', openPlace(walk))) ?? 'at home')

    while (told.length < STEPS_TO_TAKE) {
      // A trouble set to 3 lasts for two more rounds and ends before the third one's step.
      if (walk.endTrouble && --walk.troubleEndsIn <= 0) await endTrouble(walk)
      const isStuckOutside = told
        .slice(-STEPS_OUTSIDE)
        .every(step => / → (Login|Signup|Otp|OnBoarding|OpenLink)$/.test(step))
      const { take } = isStuckOutside ? { take: changeCustomer } : chance.pick(steps, ({ weight }) => weight)
      // A step that fails becomes an entry in the log and the walk goes on.
      const step = take(walk).catch((error: Error) => `couldn’t: ${error.message.split('\n')[0]}`)
      const did = await inTime(`${take.name || 'a swipe'}, after "${told.at(-1)}"`, step)
      // A step that found nothing to do isn't counted.
      if (!did) continue
      await page.waitForTimeout(chance.between(30, 450))
      // Going back from the first screen leaves the app, as on a phone. The customer then opens it again.
      if (!page.url().startsWith(home)) {
        // The trouble must end first, because it could keep the page from loading.
        await endTrouble(walk)
        await page.goto(home)
      }
      const front = screenInFront(page).catch(() => undefined)
      const screen = (await inTime(`a look at the screen, once it ${did}`, front)) ?? 'no screen'
      seen.set(screen, (seen.get(screen) ?? 0) + 1)
      // `isStuckOutside` reads the screen after the arrow, so its pattern depends on this format.
      told.push(`${told.length} ${did} → ${screen}`)

      for (const { message } of app.drawingErrors()) await complain(String(message))
      if (told.length % STEPS_TO_AUDIT === 0) {
        await page.waitForTimeout(ANSWERS_TAKE_MS)
        for (const complaint of app.audit()) await complain(complaint)
      }
      if (told.length % STEPS_TO_REST === 0) {
        // `findDeadEnd` expects a screen to load without trouble.
        await endTrouble(walk)
        const deadEnd = await findDeadEnd(page)
        if (deadEnd) await complain(`${screen}: ${deadEnd}`)
      }
    }

    writeFileSync(testInfo.outputPath('steps.txt'), told.join('\n'))
    const orders = company.orders.all().filter(({ placedAt }) => placedAt > openedAt)
    const byCount = [...seen]
      .sort(([, one], [, other]) => other - one)
      .map(([name, count]) => `${name} ${count}`)
    console.log(
      `\nSeed ${seed}: ${told.length} steps on ${seen.size} of ${Object.keys(RouteNames).length} screens, ${orders.length} orders, ${orders.filter(({ isPaid }) => isPaid).length} of them paid: ${byCount.join(', ')}\n`,
    )
    expect([...complaints]).toEqual([])
  })
