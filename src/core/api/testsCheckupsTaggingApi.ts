/*
 * Asks the tagging service for the tags of a group or the products of a tag, and caches the
 * answers with RTK Query. An answer passes through a reader, which turns the untyped body into
 * typed records, before a screen gets it from one of the hooks. The hooks work only while the
 * store holds this API's reducer under its `reducerPath` and runs its middleware. The declaration
 * at the end gives the root state the matching field.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react'
import { asId, type RecordId } from '@/core/api/customerRecords'
import { asTagProduct, type CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asList, asRecord, asText, required, type Read } from '@/core/readers'
import { settings } from '@/core/settings'

const asTag = asRecord({
  id: required(asId),
  name: required(asText),
  description: asText,
  icon_url: asText,
  banner_url: asText,
})
export type Tag = Read<typeof asTag>

const asTagGroup = asRecord({ tags: asList(asTag), first_tag_related_products: asList(asTagProduct) })
const asTagProducts = asRecord({ id: asId, name: asText, products: asList(asTagProduct) })

/**
 * The whole tuple is the cache key. So `[7, 'BLR']` and `[7, 'BLR', 10]` are cached apart,
 * although both ask for the same ten entries.
 */
type Page = [id: RecordId | undefined, cityCode: string, limit?: number, offset?: number]

/** Products by the tags under which the pages group them. */
export const testsCheckupsTaggingApi = createApi({
  reducerPath: 'testsCheckupsTaggingApi',
  baseQuery: fetchBaseQuery({
    baseUrl: `${settings.API_HOST}/tests_checkups_tagging`,
    fetchFn: loggedFetch,
  }),
  endpoints: build => ({
    getTagsInTagGroup: build.query<{ tags?: Tag[]; first_tag_related_products: CatalogueProduct[] }, Page>({
      // An undefined id becomes an empty parameter and the request is still sent, so a caller that
      // wants none has to skip the query itself.
      query: ([id = '', city, limit = 10, offset = 0]) =>
        uri`/tag_group/?tag_group_id=${id}&city_code=${city}&limit=${limit}&offset=${offset}`,
      transformResponse(answer) {
        // An unreadable answer ends as no tags and an empty product list. `tags` stays undefined
        // when it is missing, so a screen can tell that from an empty group.
        const { tags, first_tag_related_products = [] } = asTagGroup(answer) ?? {}
        return { tags, first_tag_related_products }
      },
    }),
    getProductsForTag: build.query<Read<typeof asTagProducts>, Page>({
      query: ([id = '', city, limit = 10, offset = 0]) =>
        uri`/products/?tag_id=${id}&city_code=${city}&limit=${limit}&offset=${offset}`,
      transformResponse(answer) {
        // The fallback makes an unreadable answer an object with three undefined fields, not a
        // failed query.
        const { id, name, products } = asTagProducts(answer) ?? {}
        return { id, name, products }
      },
    }),
  }),
})

export const { useGetTagsInTagGroupQuery, useGetProductsForTagQuery } = testsCheckupsTaggingApi

declare module '@/core/store/state' {
  interface RootState {
    testsCheckupsTaggingApi: ReturnType<typeof testsCheckupsTaggingApi.reducer>
  }
}
