import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query'
import { loggedFetch } from '@/core/http/requestLog'
import { settings } from '@/core/settings'
import { system } from '@/platform/device/system'

/** The cart while the customer fills it, and the order that it became. */
export const LEAD_STATUS = { open: 1, ordered: 3 } as const
export type LeadStatus = (typeof LEAD_STATUS)[keyof typeof LEAD_STATUS]

export type LeadInfo = { id: number | string; token: string }

const { API_HOST, APP_VERSION } = settings

const isLead = (response: Response, body: { lead?: object } | null) => response.ok && Boolean(body?.lead)

/** The lead: the server's copy of an unfinished order. */
export const leadApi = createApi({
  reducerPath: 'leadApi',
  baseQuery: fetchBaseQuery({
    baseUrl: `${API_HOST}/customer/lead`,
    fetchFn: loggedFetch,
    // This service wants the version first, where all others get the app's name.
    prepareHeaders: headers => headers.set('User-Agent', `${APP_VERSION}/${system.os}/${APP_VERSION}`),
  }),
  endpoints: build => ({
    createOrUpdateLead: build.mutation<LeadInfo, { form: FormData; status: LeadStatus }>({
      query: ({ form, status }) => ({
        url: '/',
        method: status === LEAD_STATUS.ordered ? 'PATCH' : 'POST',
        body: form,
        validateStatus: isLead,
      }),
      transformResponse: ({ lead }: { lead: { id: number | string; leadsToken: string } }) => ({
        id: lead.id,
        token: lead.leadsToken,
      }),
    }),
  }),
})

declare module '@/core/store/state' {
  interface RootState {
    leadApi: ReturnType<typeof leadApi.reducer>
  }
}
