export type EventProperties = Readonly<Record<string, unknown>> | null

/** What an event carries that was sent without any properties. */
export const NO_PROPERTIES = { no_event_set: 'no event set' }

let waiting: (() => unknown)[] = []

/** Lets a press be answered first, then hands the events to the services in the order in which they came. */
export function sendSoon(send: () => unknown): void {
  if (waiting.push(send) === 1) setTimeout(sendWaiting, 0)
}

function sendWaiting() {
  const sends = waiting
  waiting = []
  for (const send of sends) void quietly(send)
}

/** No customer is to be troubled by an event that fails. */
export async function quietly(work: () => unknown): Promise<void> {
  try {
    await work()
  } catch {
    // There is nobody to tell, and the next event goes out all the same.
  }
}
