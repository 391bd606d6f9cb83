/*
 * Decides whether a request fits a filter: a part that is left out lets everything through, and
 * all the others have to fit.
 */
import type { HostKey } from '../hosts'

export type RequestFilter = {
  host?: HostKey
  method?: string
  /** "/customer/" means that path alone, "/customer/*" everything below it. */
  path?: string
}

type Sent = { host: HostKey; method: string; path: string }

export function matches(filter: RequestFilter, sent: Sent): boolean {
  return (
    (!filter.host || filter.host === sent.host) &&
    (!filter.method || filter.method === sent.method) &&
    (!filter.path || isSamePath(filter.path, sent.path))
  )
}

const withSlash = (path: string) => path.replace(/\/*$/, '/')

const isSamePath = (wanted: string, path: string) =>
  wanted.endsWith('*')
    ? withSlash(path).startsWith(wanted.slice(0, -1))
    : withSlash(wanted) === withSlash(path)
