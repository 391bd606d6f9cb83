import type { Answer, CompanyRequest } from './exchange'
import { matches, type RequestFilter } from './requestFilter'

export type Harm =
  | { kind: 'slow'; ms: number }
  | { kind: 'refused'; status: number; body?: unknown }
  /** The request takes effect, and the connection breaks in the middle of the answer. */
  | { kind: 'broken' }
  /** The request has no effect, and the connection stays open without a word. */
  | { kind: 'unanswered' }
  /** The request has no effect: a Wi-Fi portal answers it, with 200 and its own page. */
  | { kind: 'portal' }

export const PORTAL_PAGE: Answer = {
  status: 200,
  type: 'text/html; charset=utf-8',
  body: '<!doctype html><title>Free Wi-Fi</title><h1>Welcome aboard</h1><p>Accept our terms to go online.</p>',
}

export type Fault = RequestFilter & {
  harm: Harm
  /** Harms only so many requests, then goes by itself. */
  times?: number
  /** Harms only every so-many-th request. Reports to analytics count only when the path names them. */
  every?: number
}

type ActiveFault = Fault & { id: number; seen: number; harmed: number }

/** Switches that make matching requests go wrong. Several may match: pauses add up, the first other harm counts. */
export class Faults {
  private active: ActiveFault[] = []
  private lastId = 0

  /** Returns the function that ends the fault. */
  add(fault: Fault): () => void {
    const id = ++this.lastId
    this.active.push({ ...fault, id, seen: 0, harmed: 0 })
    return () => this.remove(id)
  }

  remove(id: number) {
    this.active = this.active.filter(fault => fault.id !== id)
  }

  clear() {
    this.active = []
  }

  list(): readonly ActiveFault[] {
    return this.active
  }

  /** Finds the faults that this request meets. Each call counts as a request. */
  meet(request: CompanyRequest): { pauseMs: number; harm?: Exclude<Harm, { kind: 'slow' }> } {
    const met: ReturnType<Faults['meet']> = { pauseMs: 0 }
    for (const fault of this.active.filter(each => matches(each, request))) {
      // Each press reports a few events: if they counted, the harm would always meet the same request.
      if (fault.every && !fault.path && request.path.startsWith('/analytics/')) continue
      fault.seen += 1
      if (fault.every && fault.seen % fault.every !== 0) continue
      fault.harmed += 1
      if (fault.harm.kind === 'slow') met.pauseMs += fault.harm.ms
      else met.harm ??= fault.harm
    }
    this.active = this.active.filter(({ times, harmed }) => times === undefined || harmed < times)
    return met
  }
}
