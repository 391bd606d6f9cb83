/** One message at a time, as a host on screen reads it. */
export type MessageStore<Message> = {
  current(): Message | undefined
  subscribe(listener: () => void): () => void
  /** Takes the place of the message on screen. Without a time it stays until hidden or replaced. */
  show(message: Message, visibleMs?: number): void
  hide(): void
}

export function createMessageStore<Message>(onHide?: (message: Message) => void): MessageStore<Message> {
  let shown: Message | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const listeners = new Set<() => void>()

  function replaceBy(message: Message | undefined) {
    clearTimeout(timer)
    shown = message
    listeners.forEach(listener => listener())
  }

  function hide() {
    if (shown === undefined) return
    const hidden = shown
    replaceBy(undefined)
    onHide?.(hidden)
  }

  return {
    current: () => shown,
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    show(message, visibleMs) {
      replaceBy(message)
      if (visibleMs !== undefined) timer = setTimeout(hide, visibleMs)
    },
    hide,
  }
}
