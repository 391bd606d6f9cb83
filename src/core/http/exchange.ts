import type { NoAnswer } from '@/core/http/apiError'
import { noAnswerText, refusalText } from '@/core/http/apiError'
import type { LimitedInit } from '@/core/http/fetchWhole'
import { loggedFetch } from '@/core/http/requestLog'

/** The outcome of a request: an answer of any status, or none. */
export type Outcome = { status: number; data: unknown } | { noAnswer: NoAnswer }

export async function exchange(address: string, init: LimitedInit): Promise<Outcome> {
  try {
    const response = await loggedFetch(address, init)
    return { status: response.status, data: await readBody(response) }
  } catch {
    return { noAnswer: init.signal?.aborted ? 'ERR_CANCELED' : 'ERR_NETWORK' }
  }
}

/** The answer's JSON, or its text if it isn't JSON. */
export async function readBody(response: Response): Promise<unknown> {
  const text = await response.text()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

export const statusOf = (outcome: Outcome) => ('status' in outcome ? outcome.status : undefined)

export const isAccepted = (outcome: Outcome): outcome is { status: number; data: unknown } =>
  'status' in outcome && outcome.status >= 200 && outcome.status < 300

/** The text with which a request fails. */
export const failureText = (outcome: Outcome) =>
  'status' in outcome ? refusalText(outcome.status, outcome.data) : noAnswerText(outcome.noAnswer)
