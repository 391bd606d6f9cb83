const NAMES = ['push', 'install', 'deep-link', 'realtime', 'payment', 'engagement'] as const
type EventName = (typeof NAMES)[number]
type Listener = (data: unknown) => void

const listeners: Record<EventName, Set<Listener>> = {
  push: new Set(),
  install: new Set(),
  'deep-link': new Set(),
  realtime: new Set(),
  payment: new Set(),
  engagement: new Set(),
}
/**
 * Events that came before there was a listener; the first listener gets them. A payment's events aren't kept, as they
 * would reach the next payment.
 */
const unheard: { name: EventName; data: unknown }[] = []
let source: EventSource | undefined

function hear(name: EventName, data: unknown) {
  if (listeners[name].size === 0 && name !== 'payment') unheard.push({ name, data })
  listeners[name].forEach(listener => listener(data))
}

function open(address: string) {
  const opened = new EventSource(address)
  NAMES.forEach(name =>
    opened.addEventListener(name, (event: MessageEvent<string>) => hear(name, JSON.parse(event.data))),
  )
  return opened
}

/** One connection carries everything that outside services push; it opens with the first listener. */
export function onPushedEvent(address: string, name: EventName, listener: Listener): () => void {
  source ??= open(address)
  listeners[name].add(listener)
  const missed = unheard.filter(event => event.name === name)
  missed.forEach(event => unheard.splice(unheard.indexOf(event), 1))
  queueMicrotask(() => missed.forEach(({ data }) => hear(name, data)))
  return () => void listeners[name].delete(listener)
}
