// With "pure", the app stays mounted from one test to the next.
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
// The longest wait. It counts pauses and not time, so that a busy machine can't use it up.
const MOST_PAUSES = 1_000

/** Lets the app work for a moment, and then looks at the screen. */
async function pause() {
  await new Promise(resolve => setTimeout(resolve, PAUSE_MS))
  // React draws and runs effects in this turn of the loop, so each pause has one such turn.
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
    // If there is a fault, report it instead of waiting: the missing text is only its result.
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

/** Waits for a web page. Nothing loads in it, but the walk sends the events of the phone's web view. */
export const seeWebPage = () => until('a web page', () => screen.UNSAFE_root.findAll(isWebView).at(-1))

/**
 * Waits for a PDF, and plays the phone's PDF view, which draws nothing here. On an iPhone a web view may show the PDF
 * instead.
 */
export async function seePdf(pages = 2) {
  const view = await until('a PDF', () => screen.UNSAFE_root.findAll(isPdf).at(-1))
  if (isWebView(view)) return
  const message = `loadComplete|${pages}|595|842|[]`
  await fireEventAsync(view, 'change', { nativeEvent: { message } })
}

const isPdf = (view: { type: unknown }) => view.type === 'RNPDFPdfView' || isWebView(view)

const isWebView = ({ type }: { type: unknown }) => type === 'RNCWebView'

/**
 * Waits for an element, and then a moment more. Nobody touches an element as soon as it appears, when its effects
 * haven't run yet. If there are several, the last one lies on top.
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

/** Presses until it works. After a press, a button that adds to the cart ignores the next press for a moment. */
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

/** Closes the sheet by the screen reader's gesture. Sheets never move here, so a press beside one wouldn't arrive. */
export const closeSheet = async () =>
  fireEventAsync(
    await reach('a sheet', () =>
      screen.UNSAFE_root.findAll(({ props }) => props.role === 'dialog' && props['aria-modal']),
    ),
    'accessibilityEscape',
  )

const registered = jest.spyOn(AppRegistry, 'registerComponent')

/** Mounts the app's root, and plays the loading animation to its end. */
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

/** Goes from the welcome screen to the field for the code. */
export async function askForCode(number: string) {
  // The welcome screen begins by forgetting the last customer. That would undo an earlier press.
  await see('Login/Signup')
  await settle()
  await press('Login/Signup')
  await type('Mobile number', number)
  await press('Continue')
  await see(CODE_FIELD)
}

export const typeCode = (number: string) => type(CODE_FIELD, company.otpFor(number))
