import type { ServerResponse } from 'node:http'

type OutsideEvent = 'push' | 'install' | 'deep-link' | 'realtime' | 'payment' | 'engagement'

/** These events wait until the app listens. Any other event would then be too late. */
const WAITING: OutsideEvent[] = ['push', 'install', 'deep-link', 'engagement']

/** Brings the app what outside services send by themselves: push messages, links, changed values. */
export class EventStream {
  private readonly events: { name: OutsideEvent; data: unknown }[] = []
  private readonly listeners = new Set<ServerResponse>()
  /** The number of events that an app has received. */
  private heard = 0

  send(name: OutsideEvent, data: unknown) {
    this.events.push({ name, data })
    if (this.listeners.size === 0) return
    this.heard = this.events.length
    this.listeners.forEach(listener => this.write(listener, this.events.length - 1))
  }

  /** `lastHeard` comes from a browser that lost its connection: it gets all that it missed. */
  open(response: ServerResponse, lastHeard: string | undefined) {
    response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' })
    response.write('retry: 500\n\n')
    this.listeners.add(response)
    response.once('close', () => this.listeners.delete(response))
    const first = lastHeard ? Number(lastHeard) : this.heard
    this.events.forEach(({ name }, position) => {
      if (position >= first && (lastHeard || WAITING.includes(name))) this.write(response, position)
    })
    this.heard = this.events.length
  }

  private write(response: ServerResponse, position: number) {
    const event = this.events[position]
    if (event)
      response.write(`id: ${position + 1}\nevent: ${event.name}\ndata: ${JSON.stringify(event.data)}\n\n`)
  }
}
