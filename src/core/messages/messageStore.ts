import { createObservable } from '@/core/observable'

let withdrawNewest: (() => void) | undefined

/**
 * For work that has just ended: the function that withdraws the message with which it did. What something else showed
 * meanwhile came in an earlier turn of the app's loop. A message that stays until it is pressed is never withdrawn so.
 */
export const lastWords = () => withdrawNewest

/** One message at a time, shown by a host that follows `shown`. */
export function createMessageStore<Message>(onHide?: (message: Message) => void) {
  const shown = createObservable<Message | undefined>(undefined)
  let timer: ReturnType<typeof setTimeout> | undefined

  function hide() {
    const message = shown.current()
    if (message === undefined) return
    clearTimeout(timer)
    shown.set(undefined)
    onHide?.(message)
  }

  /** Takes the place of the message on screen. Without a time it stays until it is hidden or replaced. */
  function show(message: Message, visibleMs?: number) {
    clearTimeout(timer)
    shown.set(message)
    if (visibleMs !== undefined) timer = setTimeout(hide, visibleMs)

    const withdrawThis = () => withdraw(message)
    withdrawNewest = visibleMs === undefined ? undefined : withdrawThis
    setTimeout(() => {
      if (withdrawNewest === withdrawThis) withdrawNewest = undefined
    })
  }

  /** Hides this one, unless another has taken its place. */
  function withdraw(message: Message) {
    if (shown.current() === message) hide()
  }

  return { shown, show, hide, withdraw }
}
