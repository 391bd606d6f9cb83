/*
 * Builds an RTK Query base query that sends the store's access token with each request. After a
 * 401 it has the tokens renewed and, if that works, sends the request once more.
 */
import type { BaseQueryFn, FetchArgs, FetchBaseQueryError } from '@reduxjs/toolkit/query'
import { fetchBaseQuery } from '@reduxjs/toolkit/query'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { renewTokens } from '@/core/http/tokenRenewal'
import { userAgent } from '@/core/http/userAgent'
import { currentSession } from '@/core/store/session'
import type { RootState } from '@/core/store/state'

type Query = BaseQueryFn<string | FetchArgs, unknown, FetchBaseQueryError>

/** The base query of a query API that speaks for the signed-in customer. It never rejects. */
export function Adapter({ baseUrl }: { baseUrl: string }): Query {
  const accessToken = (getState: () => unknown) => (getState() as RootState).auth.accessToken
  const plainQuery = fetchBaseQuery({
    baseUrl,
    fetchFn: loggedFetch,
    prepareHeaders(headers, { getState }) {
      const token = accessToken(getState)
      if (token) headers.set('authorization', `Bearer ${token}`)
      headers.set('User-Agent', userAgent)
    },
  })

  return async function baseQueryWithReauth(request, api, extraOptions) {
    // Both are read before sending, because `renewTokens` compares them with the present ones. A
    // token replaced meanwhile needs no renewal, and another session gets none.
    const session = currentSession()
    const token = accessToken(api.getState)
    const result = await plainQuery(request, api, extraOptions)
    if (result.error?.status !== HTTP_STATUS_CODES.UNAUTHORIZED) return result
    const { isRenewed } = await renewTokens(token, session)
    // The headers are prepared anew, so the repeat carries the new token. Its answer is final,
    // even a second 401.
    return isRenewed ? plainQuery(request, api, extraOptions) : result
  }
}
