import type { BrowserContext, Page } from '@playwright/test'
import type { App } from '../e2e/support/app'
import { button } from '../e2e/support/button'
import { picture } from '../e2e/support/filePicker'
import { signIn } from '../e2e/support/signInSteps'
import type { Company } from '../services/company'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { pdf, textRows } from '../services/pages/pdf'
import type { Chance } from './chance'
import { screenInFront } from './openScreens'
import { type Part, PARTS, placesOf } from './places'
import { inTime } from './rest'
import { findTargets, type Target } from './targets'
import { startTrouble, TROUBLES } from './troubles'
import { wordsFor } from './words'

export type Walk = {
  app: App
  company: Company
  context: BrowserContext
  page: Page
  chance: Chance
  /** The part of the app in which most of the walk takes place. */
  part: Part
  /** The number of presses on each button. */
  pressed: Map<string, number>
  /** Ends the present trouble. */
  endTrouble?: () => Promise<void>
  troubleEndsIn: number
}

/** These buttons lead on through an order or a form. They are chosen more often than the rest. */
const LEADS_ON =
  /^(Add to Cart|Add to member|Add test \/|Proceed|Continue|Done|Save|Submit|Confirm|Next|Select|Review|Pay|Enter|Apply|Upload|No prescribing|No, create|Extract|\d\d:\d\d [AP]M|Male|Female|home\d)/i
/** The fields that a form needs on the way to an order. */
const ASKS = /^(Full name|Age|Address)(,|$)/i
/** These buttons undo much of the walk's work. */
const ENDS = /log ?out|delete|cancel|remove/i

/**
 * The number of the signed-in customer. Only the app knows it: customers sign in by any number, and may leave the app
 * before that has ended.
 */
async function numberIn({ app, company }: Walk): Promise<string> {
  const { accessToken } = (await app.kept('auth')) ?? {}
  return company.tokens.ownerOf(accessToken) ?? ''
}

const nameOf = ({ name }: Target) => name.replace(/\d+/g, '#')

/** Buttons with few presses so far are chosen more often. */
const weightOf =
  ({ pressed }: Walk) =>
  (target: Target) =>
    ((LEADS_ON.test(target.name) ? 4 : 1) * (ENDS.test(target.name) ? 0.2 : 1)) /
    (1 + (pressed.get(nameOf(target)) ?? 0))

async function pickTarget(walk: Walk, isField: boolean) {
  const targets = (await findTargets(walk.page)).filter(target => target.isField === isField)
  if (targets.length === 0) return undefined
  const target = walk.chance.pick(targets, weightOf(walk))
  walk.pressed.set(nameOf(target), (walk.pressed.get(nameOf(target)) ?? 0) + 1)
  return target
}

async function press(walk: Walk) {
  const target = await pickTarget(walk, false)
  if (!target) return undefined
  await walk.page.touchscreen.tap(target.x, target.y)
  return `pressed "${target.name}"`
}

/** The next action of a customer with a goal. */
async function goOn(walk: Walk) {
  const open = (await findTargets(walk.page)).filter(({ isAnswered }) => !isAnswered)
  const asking = open.find(({ name, isField }) => isField && ASKS.test(name))
  if (asking) return typeInto(walk, asking)
  const leading = open.filter(({ name, isField }) => !isField && LEADS_ON.test(name) && !ENDS.test(name))
  // An upload on Home leads to an order by phone, but not to the funnel's end.
  const wanted = leading.filter(({ name }) => walk.part !== 'funnel' || !name.startsWith('Upload'))
  if (wanted.length === 0) return walk.part === 'funnel' ? openPlace(walk) : undefined
  // The button at the lower edge comes last, after all choices above it.
  const target = walk.chance.pick(wanted, ({ y }) => y ** 2)
  await walk.page.touchscreen.tap(target.x, target.y)
  return `went on by "${target.name}"`
}

async function pressTwice(walk: Walk) {
  const target = await pickTarget(walk, false)
  if (!target) return undefined
  const tap = () => walk.page.touchscreen.tap(target.x, target.y)
  await Promise.all([tap(), tap()])
  return `pressed "${target.name}" twice`
}

async function type(walk: Walk) {
  const field = await pickTarget(walk, true)
  return field && typeInto(walk, field)
}

async function typeInto(walk: Walk, field: Target) {
  const { page, chance, company } = walk
  await page.touchscreen.tap(field.x, field.y)
  const words = wordsFor(field.name, await numberIn(walk), chance, company)
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.insertText(words)
  if (chance.next() < 0.3) await page.keyboard.press('Enter')
  return `typed "${words.slice(0, 40)}" into "${field.name}"`
}

const draw = (xShare: number, yShare: number) => async (walk: Walk) => {
  const { page, chance, context } = walk
  const { width, height } = page.viewportSize()!
  const devtools = await context.newCDPSession(page)
  const way = chance.next() < 0.7 ? -1 : 1
  await devtools.send('Input.synthesizeScrollGesture', {
    x: width / 2,
    y: height / 2,
    xDistance: way * xShare * width,
    yDistance: way * yShare * height,
    speed: 2_000,
    gestureSourceType: 'touch',
  })
  await devtools.detach()
  return xShare ? 'swiped aside' : 'scrolled'
}

async function goBack({ page }: Walk) {
  await page.evaluate(() => history.back())
  // A second press on the same button within this time would count as a double press.
  await page.waitForTimeout(600)
  return 'went back'
}

/** A phone can open the app without a connection, but a browser can't. */
async function restart(walk: Walk) {
  await endTrouble(walk)
  await walk.app.restart()
  return 'closed the app and opened it again'
}

async function lookAway({ app }: Walk) {
  await app.leaveFor()
  return 'looked at another app'
}

export async function endTrouble(walk: Walk) {
  if (walk.endTrouble) await inTime('the end of a trouble', walk.endTrouble())
  walk.endTrouble = undefined
}

async function changeLuck(walk: Walk) {
  if (walk.endTrouble) {
    await endTrouble(walk)
    return 'all goes well again'
  }
  const trouble = walk.chance.pick(TROUBLES)
  walk.endTrouble = await startTrouble(trouble, walk.company, walk.context)
  walk.troubleEndsIn = walk.chance.between(3, 25)
  return `from here on ${trouble}`
}

async function endSession({ company }: Walk) {
  company.tokens.expire()
  return 'all access tokens have expired'
}

async function moveOrder(walk: Walk) {
  const { chance, company } = walk
  const orders = company.orders.ofCustomer(await numberIn(walk))
  if (orders.length === 0) return undefined
  const order = chance.pick(orders)
  company.orderDesk.step(order)
  return `order ${order.id} is now ${order.status}`
}

export async function openPlace(walk: Walk) {
  const { chance, company, page } = walk
  const number = await numberIn(walk)
  const customer = company.customers.get(number)
  if (!customer || !(await button(page, 'Login/Signup').isHidden())) return undefined
  const part = chance.next() < 0.7 ? walk.part : chance.pick(PARTS)
  const orders = company.orders.ofCustomer(number)
  const place = chance.pick(placesOf(part, { company, customer, order: orders[chance.between(0, 3)] }))
  await screenInFront(page, place)
  return `a link led to ${place.name}`
}

/** Signs out, if that isn't done yet, and signs another customer in. */
export async function changeCustomer(walk: Walk) {
  const { app, chance, company, page } = walk
  await restart(walk)
  const welcome = button(page, 'Login/Signup')
  const fullName = page.getByLabel('Full Name')
  await app.tab('Home').or(welcome).or(fullName).waitFor({ timeout: 15_000 })
  if (await welcome.isHidden()) {
    const hasName = await fullName.isHidden()
    if (hasName) await screenInFront(page, { name: 'HealthProfileSettingsScreen' })
    await button(page, 'Log Out').click({ timeout: 5_000 })
    if (hasName) await button(page.getByRole('dialog'), 'Log Out').click({ timeout: 5_000 })
    await welcome.waitFor({ timeout: 10_000 })
  }
  const number = chance.pick(Object.values(KNOWN_NUMBERS))
  await signIn(page, company, number)
  return `signed in as ${number}`
}

type Step = { weight: number; take(walk: Walk): Promise<string | undefined> }

export const stepsOf = (part: Part): Step[] => [
  { weight: part === 'funnel' ? 150 : 15, take: goOn },
  ...STEPS,
]

const STEPS: Step[] = [
  { weight: 60, take: press },
  { weight: 14, take: type },
  { weight: 8, take: draw(0, 0.6) },
  { weight: 3, take: draw(0.7, 0) },
  { weight: 7, take: goBack },
  { weight: 6, take: pressTwice },
  { weight: 5, take: changeLuck },
  { weight: 3, take: openPlace },
  { weight: 1, take: restart },
  { weight: 1, take: lookAway },
  { weight: 1, take: endSession },
  { weight: 1, take: moveOrder },
  { weight: 0.5, take: changeCustomer },
]

const FILES = [
  picture('page.png'),
  { name: 'scan.pdf', mimeType: 'application/pdf', buffer: pdf(textRows('Haemoglobin 13.1')) },
  { name: 'letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('Dear customer') },
]

/** Answers the system's own windows: it chooses files, and closes other pages. */
export function answerSystem({ chance, context, page }: Walk) {
  page.on('filechooser', chooser => void chooser.setFiles([chance.pick(FILES)]).catch(() => undefined))
  context.on('page', other => void other.close().catch(() => undefined))
}
