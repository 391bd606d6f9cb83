import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query'
import { asId } from '@/core/api/customerRecords'
import { loggedFetch } from '@/core/http/requestLog'
import { asFilledText, asRecord, required } from '@/core/readers'
import type { Read } from '@/core/readers'
import { settings } from '@/core/settings'
import { system } from '@/platform/device/system'

/** The cart while the customer fills it, and the order that it became. */
export const LEAD_STATUS = { open: 1, ordered: 3 } as const
export type LeadStatus = (typeof LEAD_STATUS)[keyof typeof LEAD_STATUS]

export type LeadInfo = { id: number | string; token: string }

const { API_HOST, APP_VERSION } = settings

type LeadRequest = {
  form: FormData
  status: LeadStatus
  /** The number of the cart that the form describes. */
  cartNumber: number
}

const asLeadAnswer = asRecord({
  lead: required(asRecord({ id: required(asId), leadsToken: required(asFilledText) })),
})

/** The lead: the server's copy of an unfinished order. */
export const leadApi = createApi({
  reducerPath: 'leadApi',
  baseQuery: fetchBaseQuery({
    baseUrl: `${API_HOST}/customer/lead`,
    fetchFn: loggedFetch,
    // This service needs the version at the beginning. All others get the app's name there.
    prepareHeaders: headers => headers.set('User-Agent', `${APP_VERSION}/${system.os}/${APP_VERSION}`),
  }),
  endpoints: build => ({
    createOrUpdateLead: build.mutation<LeadInfo, LeadRequest>({
      query: ({ form, status }) => ({
        url: '/',
        method: status === LEAD_STATUS.ordered ? 'PATCH' : 'POST',
        body: form,
        validateStatus: (response, body) => response.ok && asLeadAnswer(body) !== undefined,
      }),
      transformResponse: ({ lead }: Read<typeof asLeadAnswer>) => ({ id: lead.id, token: lead.leadsToken }),
    }),
  }),
})

declare module '@/core/store/state' {
  interface RootState {
    leadApi: ReturnType<typeof leadApi.reducer>
  }
}
