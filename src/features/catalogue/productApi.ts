import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query'
import { loggedFetch } from '@/core/http/requestLog'

/** Product pages, and where a product is served. Each request names its host. */
export const productApi = createApi({
  reducerPath: 'productApi',
  baseQuery: fetchBaseQuery({ fetchFn: loggedFetch }),
  endpoints: () => ({}),
})

declare module '@/core/store/state' {
  interface RootState {
    productApi: ReturnType<typeof productApi.reducer>
  }
}
