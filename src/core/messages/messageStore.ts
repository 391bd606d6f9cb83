import { createObservable } from '@/core/observable'

let withdrawNewest: (() => void) | undefined

/**
 * For work that has just ended with a message: the function that withdraws this message. It is forgotten in the next turn
 * of the app's loop, so that nobody withdraws another's. A message that stays until it is pressed is never withdrawn so.
 */
export const lastWords = () => withdrawNewest

type MessageRules<Message> = {
  onHide?: (message: Message) => void
  /** Such a message isn't lost when another takes its place: it comes back once that one has gone. */
  comesBack?: (message: Message) => boolean
}

/** One message at a time, shown by a host that follows `shown`. */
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

  /** Hides this one, and no other that has taken its place. */
  function withdraw(message: Message) {
    if (shown.current() === message) return hide()
    if (!covered.includes(message)) return
    covered = covered.filter(other => other !== message)
    onHide?.(message)
  }

  return { shown, show, hide, hideAll, withdraw }
}
