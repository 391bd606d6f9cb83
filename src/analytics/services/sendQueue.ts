export type EventProperties = Readonly<Record<string, unknown>> | null

/** The property of an event that was sent without any. */
export const NO_PROPERTIES = { no_event_set: 'no event set' }

let waiting: (() => unknown)[] = []

/** Lets the app react to a press first. Then it sends the events to the services, in their order. */
export function sendSoon(send: () => unknown): void {
  if (waiting.push(send) === 1) setTimeout(sendWaiting, 0)
}

function sendWaiting() {
  const sends = waiting
  waiting = []
  for (const send of sends) void quietly(send)
}

/** If an event fails, the customer mustn't notice. */
export async function quietly(work: () => unknown): Promise<void> {
  try {
    await work()
  } catch {
    // There is nobody to tell, and the next event is still sent.
  }
}
