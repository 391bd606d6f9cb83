import { createObservable } from '@/core/observable'

let withdrawNewest: (() => void) | undefined

/**
 * For an operation that has just ended with a message: returns the function that withdraws this message. Call it at
 * once. It is forgotten in the next turn of the app's loop, so that nobody withdraws another message. A message that
 * stays until it is pressed can't be withdrawn like this.
 */
export const lastWords = () => withdrawNewest

type MessageRules<Message> = {
  onHide?: (message: Message) => void
  /** If another message takes its place, such a message comes back after that one has gone. */
  comesBack?: (message: Message) => boolean
}

/** Shows one message at a time. A component that follows `shown` draws it. */
export function createMessageStore<Message>({ onHide, comesBack }: MessageRules<Message> = {}) {
  const shown = createObservable<Message | undefined>(undefined)
  let covered: Message[] = []
  let timer: ReturnType<typeof setTimeout> | undefined

  function hide() {
    const message = shown.current()
    if (message === undefined) return
    clearTimeout(timer)
    shown.set(covered.pop())
    onHide?.(message)
  }

  function hideAll() {
    while (shown.current() !== undefined) hide()
  }

  /** Takes the place of the message on screen. Without a time it stays until it is hidden or replaced. */
  function show(message: Message, visibleMs?: number) {
    clearTimeout(timer)
    const before = shown.current()
    if (before !== undefined && comesBack?.(before)) covered.push(before)
    shown.set(message)
    if (visibleMs !== undefined) timer = setTimeout(hide, visibleMs)

    const withdrawThis = () => withdraw(message)
    withdrawNewest = visibleMs === undefined ? undefined : withdrawThis
    setTimeout(() => {
      if (withdrawNewest === withdrawThis) withdrawNewest = undefined
    })
  }

  /** Hides this message, but never another one that has taken its place. */
  function withdraw(message: Message) {
    if (shown.current() === message) return hide()
    if (!covered.includes(message)) return
    covered = covered.filter(other => other !== message)
    onHide?.(message)
  }

  return { shown, show, hide, hideAll, withdraw }
}
