import type { HostKey } from '../hosts'
import type { CompanyRequest } from './exchange'
import { matches, type RequestFilter } from './requestFilter'

/** A request as it came in: headers, query and form parts keep their order. */
export type LoggedRequest = {
  time: number
  method: string
  host: HostKey
  path: string
  query: string
  headers: Record<string, string>
  json?: unknown
  parts?: { name: string; text?: string; fileName?: string; type?: string; bytes?: number }[]
  /** Missing while the answer is on its way, and when none came. */
  status?: number
  /** The company's answer, even if it got lost on its way. Missing if a fault kept the request from the company. */
  outcome?: { at: number; status: number }
}

const KEPT = 5000

export class RequestLog {
  readonly entries: LoggedRequest[] = []
  /** Requests for addresses at which the company has nothing at all. */
  readonly astray: string[] = []

  add(request: CompanyRequest, time: number): LoggedRequest {
    const { method, host, path, query, json, parts } = request
    const entry: LoggedRequest = { time, method, host, path, query, headers: headersOf(request) }
    if (json !== undefined) entry.json = json
    if (parts)
      entry.parts = parts.map(part =>
        'text' in part
          ? part
          : { name: part.name, fileName: part.fileName, type: part.type, bytes: part.content.length },
      )
    this.entries.push(entry)
    if (this.entries.length > KEPT) this.entries.shift()
    return entry
  }

  /** All requests that the filter lets through, oldest first. */
  find(filter: RequestFilter = {}): LoggedRequest[] {
    return this.entries.filter(entry => matches(filter, entry))
  }

  last(filter: RequestFilter = {}): LoggedRequest | undefined {
    return this.find(filter).at(-1)
  }

  clear() {
    this.entries.length = 0
  }
}

const headersOf = ({ headers }: CompanyRequest) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, [value].flat().join(', ')]))
