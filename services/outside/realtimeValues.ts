import type { EventStream } from './eventStream'

const tidy = (path: string) => `/${path.replace(/^\/+|\/+$/g, '')}`

export class RealtimeValues {
  private readonly values = new Map<string, unknown>([['/appData/patient/showReportTat', true]])

  constructor(private readonly stream: EventStream) {}

  /** undefined removes the value. */
  set(path: string, value: unknown) {
    const place = tidy(path)
    if (value === undefined) this.values.delete(place)
    else this.values.set(place, value)
    this.stream.send('realtime', { path: place, ...this.read(place) })
  }

  read(path: string): { exists: boolean; value: unknown } {
    const place = tidy(path)
    return { exists: this.values.has(place), value: this.values.get(place) ?? null }
  }
}
