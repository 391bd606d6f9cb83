import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query'
import { loggedFetch } from '@/core/http/requestLog'
import { settings } from '@/core/settings'

/** Products by the tags under which the pages group them. */
export const testsCheckupsTaggingApi = createApi({
  reducerPath: 'testsCheckupsTaggingApi',
  baseQuery: fetchBaseQuery({
    baseUrl: `${settings.API_HOST}/tests_checkups_tagging`,
    fetchFn: loggedFetch,
  }),
  endpoints: () => ({}),
})

declare module '@/core/store/state' {
  interface RootState {
    testsCheckupsTaggingApi: ReturnType<typeof testsCheckupsTaggingApi.reducer>
  }
}
