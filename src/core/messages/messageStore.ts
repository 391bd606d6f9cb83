import { createObservable } from '@/core/observable'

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
  }

  return { shown, show, hide }
}
