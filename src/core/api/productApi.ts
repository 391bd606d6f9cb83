/*
 * Fetches a product page by city, kind and product id, and offers the query as a hook. Requests
 * run through `loggedFetch`, and the answer stays `unknown`, so its user has to read it before
 * relying on a field.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react'
import type { RecordId } from '@/core/api/customerRecords'
import { loggedFetch } from '@/core/http/requestLog'
import { pathSegment, uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import { system } from '@/platform/device/system'

type ProductAddress = { cityCode?: string; type?: string; productId?: RecordId }

/** Product pages, and the places where a product is offered. Each request names its host. */
export const productApi = createApi({
  reducerPath: 'productApi',
  baseQuery: fetchBaseQuery({ fetchFn: loggedFetch }),
  refetchOnFocus: true,
  endpoints: build => ({
    getProductDetailsTest: build.query<unknown, ProductAddress>({
      // Only "checkup" leads to `package_pdp`; any other type, or none, leads to `test_pdp`.
      query: ({ cityCode, type, productId }) => ({
        url:
          `${settings.CMS_API_HOST}/product_page/${type === 'checkup' ? 'package_pdp' : 'test_pdp'}` +
          uri`/${pathSegment(cityCode)}/${pathSegment(productId)}`,
        headers: { 'App-Version': settings.APP_VERSION, 'Client-Code': system.os },
      }),
    }),
  }),
})

export const { useGetProductDetailsTestQuery } = productApi

/**
 * The key must equal `reducerPath`, under which RTK Query looks for its state.
 */
declare module '@/core/store/state' {
  interface RootState {
    productApi: ReturnType<typeof productApi.reducer>
  }
}
