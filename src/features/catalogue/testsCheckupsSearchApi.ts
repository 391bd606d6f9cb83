import { createApi } from '@reduxjs/toolkit/query'
import { Adapter } from '@/core/http/queryAdapter'
import { settings } from '@/core/settings'

/** Products for the signed-in customer, among them those they booked before. */
export const testsCheckupsSearchApi = createApi({
  reducerPath: 'testsCheckupsSearchApi',
  baseQuery: Adapter({ baseUrl: `${settings.API_HOST}/customer` }),
  endpoints: () => ({}),
})

declare module '@/core/store/state' {
  interface RootState {
    testsCheckupsSearchApi: ReturnType<typeof testsCheckupsSearchApi.reducer>
  }
}
