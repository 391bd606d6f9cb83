/*
 * Looks up catalogue products for a customer: by given ids, by how often they are booked, and by
 * earlier bookings. Each query reads the raw answer, converts its tests and checkups to the common
 * `CatalogueProduct` shape and passes them through `withTextIds`, so the hooks give out one kind
 * of product. The first query returns a record for lookup by key, the other two return lists.
 */
import { createApi } from '@reduxjs/toolkit/query/react'
import { asCatalogueAnswer, type SearchTestResult } from '@/core/api/catalogueRecords'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import {
  asTagProduct,
  fromCheckupResult,
  fromTestResult,
  withTextIds,
} from '@/core/catalogue/catalogueProduct'
import { Adapter } from '@/core/http/queryAdapter'
import { uri } from '@/core/http/uri'
import { asList, asRecord } from '@/core/readers'
import { settings } from '@/core/settings'

type Products = { products?: CatalogueProduct[] }

type NamedProducts = {
  city_code: string
  /** An encoded part of the query: "&velzin_test_ids=12&velzin_package_ids=1004". */
  search_substring: string
  limit: number
}

type PreviouslyBooked = { city_code: string; limit: number; offset: number; product_type?: string | null }

const asBooked = asRecord({ products: asList(asTagProduct) })

/** Products for the signed-in customer, among them those they booked before. */
export const testsCheckupsSearchApi = createApi({
  reducerPath: 'testsCheckupsSearchApi',
  baseQuery: Adapter({ baseUrl: `${settings.API_HOST}/customer` }),
  refetchOnFocus: true,
  endpoints: build => ({
    /** Keyed by kind and public id: "test12", "checkup1004". */
    getSearchTestsCheckups: build.query<Record<string, CatalogueProduct>, NamedProducts>({
      // `search_substring` is joined outside `uri`, which would escape its "&" and "=" a second
      // time. With "&velzin_test_ids=12" and a limit of 5 the path ends in
      // "&velzin_test_ids=12&limit=5", so a filled substring must begin with "&".
      query: ({ city_code, search_substring, limit }) =>
        uri`/tests?city_code=${city_code}` + search_substring + uri`&limit=${limit}`,
      transformResponse(answer) {
        // An unreadable answer counts as two empty lists and gives an empty record, not an error.
        const { packages = [], tests = [] } = asCatalogueAnswer(answer) ?? {}
        const products = [...packages.map(fromCheckupResult), ...tests.map(fromTestResult)]
        // The kind in the key keeps a test and a checkup with the same number apart. If a key
        // occurs twice, the later product wins.
        return Object.fromEntries(
          products.map(product => [
            `${product.type}${product.velzinPackageId ?? product.velzinTestId}`,
            withTextIds(product),
          ]),
        )
      },
    }),
    getSearchFrequentTestCheckups: build.query<Products, { city_code: string; group_by: string }>({
      query: ({ city_code, group_by }) => uri`/tests/frequent/?group_by=${group_by}&city_code=${city_code}`,
      transformResponse: (answer, _meta, { group_by }) => ({
        products: mostBooked(answer, group_by)?.map(withTextIds),
      }),
    }),
    getPreviouslyBookedTestCheckups: build.query<Products, PreviouslyBooked>({
      // A null or empty `product_type` leaves the parameter out altogether.
      query: ({ city_code, limit, offset, product_type }) =>
        uri`/previously-booked/?city_code=${city_code}&limit=${limit}&offset=${offset}` +
        (product_type ? uri`&product_type=${product_type}` : ''),
      // `products` is undefined if the answer can't be read, which differs from an empty list.
      transformResponse: answer => ({ products: asBooked(answer)?.products?.map(withTextIds) }),
    }),
  }),
})

/**
 * The group asked for decides which list is used. An unknown group gives an empty list, while a
 * list absent from the answer gives undefined.
 */
function mostBooked(answer: unknown, group: string) {
  const { packages, tests } = asCatalogueAnswer(answer) ?? {}
  if (group === 'masterPackage') return packages?.map(fromCheckupResult)
  return group === 'masterTest' ? tests?.map(asAtLeastOneTest) : []
}

/**
 * `||` turns a count of 0 into 1 as well: three grouped tests give 3, an empty or missing group
 * gives 1. The field comes after the spread so that it overrides any count from `fromTestResult`.
 */
const asAtLeastOneTest = (test: SearchTestResult) => ({
  ...fromTestResult(test),
  noOfTests: test.groupTests?.length || 1,
})

export const {
  useGetSearchTestsCheckupsQuery,
  useGetSearchFrequentTestCheckupsQuery,
  useGetPreviouslyBookedTestCheckupsQuery,
} = testsCheckupsSearchApi

declare module '@/core/store/state' {
  interface RootState {
    testsCheckupsSearchApi: ReturnType<typeof testsCheckupsSearchApi.reducer>
  }
}
