import type { IncomingHttpHeaders } from 'node:http'
import type { HostKey } from '../hosts'
import type { FormPart } from './multipart'

export type CompanyRequest = {
  method: string
  host: HostKey
  path: string
  /** The query as it was sent, without "?". */
  query: string
  headers: IncomingHttpHeaders
  json?: unknown
  parts?: FormPart[]
}

export type Answer = {
  status: number
  type: string
  body: string | Buffer
  headers?: Record<string, string>
  /** The company has nothing at this address for anybody. The log lists such requests as mistakes. */
  isAstray?: boolean
}

/** Answers a request, or throws a Refusal. A value becomes JSON, undefined an empty body. */
type Respond = (request: CompanyRequest, ...pathValues: string[]) => unknown

export type Route = {
  host: HostKey
  method: 'GET' | 'POST' | 'PATCH' | 'DELETE'
  /** ":" stands for one segment and "*" for any number; `respond` is handed their values. A closing slash makes no difference. */
  path: string
  respond: Respond
}

/** Thrown when a request can't be served. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`Refused with ${status}`)
  }
}

/** An answer that is more than "200 and this JSON". */
export class Reply {
  constructor(readonly answer: Answer) {}
}

export const jsonAnswer = (status: number, value: unknown): Answer => ({
  status,
  type: 'application/json',
  body: value === undefined ? '' : JSON.stringify(value),
})

export const astray = (answer: Answer): Answer => ({ ...answer, isAstray: true })

export const created = (value: unknown) => new Reply(jsonAnswer(201, value))
export const empty = new Reply({ status: 204, type: 'application/json', body: '' })
