import type { Outcome } from '@/core/http/exchange'
import { exchange, isAccepted, statusOf } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import type { StoreLink } from '@/core/http/storeLink'
import { storeLink } from '@/core/http/storeLink'
import { userAgent } from '@/core/http/userAgent'
import { asFilledText, asRecord, required } from '@/core/readers'
import { settings } from '@/core/settings'
import { currentSession } from '@/core/store/session'

export const CLIENT_HEADERS = {
  'Content-Type': 'application/json',
  Accept: 'application/json',
  'User-Agent': userAgent,
}

/** Signing in takes both tokens. */
export const asTokens = asRecord({ access: required(asFilledText), refresh: required(asFilledText) })

/** If the server refused the renewal, `outcome` is its answer. If the renewal was never sent, there is none. */
type Renewal = { isRenewed: true } | { isRenewed: false; outcome?: Outcome }

const RENEWED: Renewal = { isRenewed: true }
const NOT_RENEWED: Renewal = { isRenewed: false }

let underWay: { session: number; renewal: Promise<Renewal> } | undefined

/**
 * Gets new tokens after an answer 401. Requests that are refused together share one renewal. The server may replace
 * refresh tokens, and then a second renewal would sign the customer out.
 */
export async function renewTokens(refusedToken: string, session: number): Promise<Renewal> {
  const link = storeLink()
  if (!link || session !== currentSession()) return NOT_RENEWED
  const { accessToken, refreshToken } = link.store.getState().auth
  if (!refreshToken) return NOT_RENEWED
  if (accessToken !== refusedToken) return RENEWED
  // The last customer's renewal may still be under way.
  if (underWay?.session !== session) {
    const end = () => {
      if (underWay?.session === session) underWay = undefined
    }
    underWay = { session, renewal: askForTokens(link, refreshToken).finally(end) }
  }
  return underWay.renewal
}

async function askForTokens({ store, saveTokens, logoutUser }: StoreLink, refresh: string): Promise<Renewal> {
  const session = currentSession()
  const outcome = await exchange(`${settings.AUTH_HOST}/user/refresh/token/`, {
    method: 'POST',
    headers: CLIENT_HEADERS,
    body: JSON.stringify({ refresh }),
  })
  if (session !== currentSession()) return NOT_RENEWED
  if (isAccepted(outcome)) {
    const tokens = asTokens(outcome.data)
    if (!tokens) return NOT_RENEWED
    await store.dispatch(saveTokens(tokens))
    return RENEWED
  }
  if (statusOf(outcome) === HTTP_STATUS_CODES.FORBIDDEN) store.dispatch(logoutUser())
  return { isRenewed: false, outcome }
}
