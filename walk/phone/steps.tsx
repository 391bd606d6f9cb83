// "pure": the app stays mounted from one test to the next.
import { fireEvent, fireEventAsync, render, screen } from '@testing-library/react-native/pure'
import { AppRegistry } from 'react-native'
import { saying } from '../../src/testing/saying'
import { company } from './company'
import { findFaults } from './findFaults'
import { isNetworkQuiet } from './nativeFetch'

export type Words = string | RegExp

/** The faults seen since the last test ended. */
export const faults = new Set<string>()

const PAUSE_MS = 10
// The longest wait, counted and not timed: while a busy machine compiles or stands still, none of it is used up.
const MOST_PAUSES = 1_000

/** Lets the app go on for a moment, and looks at what it has drawn. */
async function pause() {
  await new Promise(resolve => setTimeout(resolve, PAUSE_MS))
  // React draws and runs effects in this turn of the loop, so each pause gives it one.
  await new Promise(resolve => setImmediate(resolve))
  for (const fault of findFaults(screen.toJSON())) faults.add(fault)
}

export async function until<Found>(
  wanted: string,
  find: () => Found | null | undefined | false,
): Promise<Found> {
  for (let pauses = 0; pauses < MOST_PAUSES; pauses++) {
    await pause()
    const found = find()
    if (found) return found
    // What went wrong says more than what is therefore missing.
    if (faults.size > 0 && pauses > MOST_PAUSES / 10) break
  }
  const texts = screen.queryAllByText(/./).map(({ children }) => children.filter(isText).join(''))
  throw new Error(`The walk waited in vain for ${wanted}. The screen says: ${texts.join(' | ')}`)
}

const isText = (child: unknown) => typeof child === 'string'

/** Waits until every request has its answer, and no answer has led to another request. */
export async function settle() {
  let quietPauses = 0
  await until('the last answer', () => (quietPauses = isNetworkQuiet() ? quietPauses + 1 : 0) > 1)
}

/** Waits for a text or a label. Screens below the one in front don't count. */
export const see = (words: Words) =>
  until(`"${words}"`, () => screen.queryAllByText(words)[0] ?? screen.queryAllByLabelText(words)[0])

/** Waits for a web page. Nothing loads in it: the walk plays the page by the events of the phone's web view. */
export const seeWebPage = () => until('a web page', () => screen.UNSAFE_root.findAll(isWebView).at(-1))

/** Waits for a PDF, and plays its phone's view, in which nothing is drawn. An iPhone's web view may show it instead. */
export async function seePdf(pages = 2) {
  const view = await until('a PDF', () => screen.UNSAFE_root.findAll(isPdf).at(-1))
  if (isWebView(view)) return
  const message = `loadComplete|${pages}|595|842|[]`
  await fireEventAsync(view, 'change', { nativeEvent: { message } })
}

const isPdf = (view: { type: unknown }) => view.type === 'RNPDFPdfView' || isWebView(view)

const isWebView = ({ type }: { type: unknown }) => type === 'RNCWebView'

/**
 * Waits for a thing, and one moment more: nobody touches it in the instant it appears, before its effects have run. Of
 * several, the last lies on top.
 */
async function reach<Found>(wanted: string, findAll: () => Found[]) {
  await until(wanted, () => findAll().at(-1))
  return until(wanted, () => findAll().at(-1))
}

export const press = async (words: Words, role = 'button') =>
  fireEventAsync.press(
    await reach(`the ${role} "${words}"`, () =>
      screen.queryAllByRole(role, { name: saying(words), disabled: false }),
    ),
  )

/** Presses until it counts: after a press, a button that adds to the cart ignores the next for a moment. */
export async function pressAgain(words: Words) {
  const find = () => screen.queryAllByRole('button', { name: saying(words) })
  await see(words)
  const before = find().length
  await until(`"${words}" to turn`, () => find().length < before || void fireEvent.press(find().at(-1)!))
}

export const type = async (label: Words, text: string) =>
  fireEventAsync.changeText(
    await reach(`the field "${label}"`, () => screen.queryAllByLabelText(saying(label))),
    text,
  )

/** Closes the sheet by the screen reader's gesture: beside a sheet that has never moved, no press arrives. */
export const closeSheet = async () =>
  fireEventAsync(
    await reach('a sheet', () =>
      screen.UNSAFE_root.findAll(({ props }) => props.role === 'dialog' && props['aria-modal']),
    ),
    'accessibilityEscape',
  )

const registered = jest.spyOn(AppRegistry, 'registerComponent')

/** Mounts the root that the entry registers, and plays the loading animation to its end. */
export async function startApp() {
  await import('../../index')
  const [, getRoot] = registered.mock.calls.find(([name]) => name === 'Patient')!
  const Root = getRoot()
  render(<Root />)
  const isLastRound = ({ type, props }: { type: unknown; props: Record<string, unknown> }) =>
    type === 'LottieAnimationView' && props.loop === false
  const animation = await until('the end of loading', () => screen.UNSAFE_root.findAll(isLastRound)[0])
  animation.props.onAnimationFinish({ nativeEvent: { isCancelled: false } })
}

const CODE_FIELD = /^One-time password/

/** Goes from the welcome to the place where the code is typed. */
export async function askForCode(number: string) {
  // The welcome begins by forgetting the last customer, which would undo an earlier press.
  await see('Login/Signup')
  await settle()
  await press('Login/Signup')
  await type('Mobile number', number)
  await press('Continue')
  await see(CODE_FIELD)
}

export const typeCode = (number: string) => type(CODE_FIELD, company.otpFor(number))
