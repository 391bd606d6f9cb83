import type { BackButton } from './backButton.types'

/** The page can answer this many presses before the customer touches it again. */
const RESERVE = 10

const listeners: { listener: () => boolean; withEscape?: boolean }[] = []
let overAll: (() => boolean) | undefined

const askListeners = () => [...listeners].reverse().some(({ listener }) => listener())

// Each press takes the browser one entry back in its history, so the page keeps some entries in reserve. It makes them
// when the customer touches the page, since browsers skip entries that a page made without a touch.
const entriesInReserve = () => Number((history.state as { reserve?: number } | null)?.reserve ?? 0)

let reserveBefore = entriesInReserve()

function fillReserve() {
  for (let reserve = entriesInReserve() + 1; reserve <= RESERVE; reserve += 1)
    history.pushState({ reserve }, '')
  reserveBefore = RESERVE
}

/** An open Modal closes on the Escape key, and then keeps the key to itself. */
function closesModal(): boolean {
  let isTaken = true
  const notice = () => (isTaken = false)
  window.addEventListener('keyup', notice)
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
  window.removeEventListener('keyup', notice)
  return isTaken
}

function leaveApp() {
  history.go(-entriesInReserve() - 1)
}

window.addEventListener('click', fillReserve, { capture: true })
window.addEventListener('popstate', () => {
  const isForward = entriesInReserve() >= reserveBefore
  reserveBefore = entriesInReserve()
  if (isForward) return
  const isHandled = overAll?.() || closesModal() || askListeners()
  if (!isHandled) leaveApp()
  else if (reserveBefore === 0) fillReserve()
})
window.addEventListener('keyup', ({ key, isTrusted }) => {
  // `closesModal` sends this key, too, but not as a trusted event.
  if (key !== 'Escape' || !isTrusted || overAll?.()) return
  if (listeners.some(({ withEscape }) => withEscape)) askListeners()
})

export const backButton: BackButton = {
  onPress(listener, options) {
    const entry = { listener, ...options }
    listeners.push(entry)
    return () => void listeners.splice(listeners.indexOf(entry), 1)
  },
  takeOver(listener) {
    overAll = listener
    return () => (overAll = undefined)
  },
  leaveApp,
}
