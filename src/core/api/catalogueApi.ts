/*
 * Searches the catalogue of a city and looks up the items of a cart. The searches go through
 * clients that read the answer for them. The cart's lookup calls `loggedFetch` itself, because it
 * repeats a query name for each id and tells the statuses apart.
 */
import { asCartItems, asCatalogueAnswer } from '@/core/api/catalogueRecords'
import type { RecordId } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { readBody } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asRecord, asText } from '@/core/readers'
import { settings } from '@/core/settings'

/** The app doesn't use this at present. */
export const SEARCH_TYPES = { checkup: 'checkup', test: 'test', panel: 'panel' } as const

const { API_HOST } = settings
const main = createApiClient(API_HOST)
const searchService = createApiClient(settings.DRAVIK_HOST)

export const searchTestsCheckups = ({
  cityCode,
  limit,
  search,
  abortSignal,
  searchVersion,
}: {
  cityCode: string
  limit: number
  search: string
  abortSignal?: AbortSignal
  /**
   * Missing or empty means "v1".
   */
  searchVersion?: string
}) =>
  searchService.get(uri`/${searchVersion || 'v1'}/search/aggregated`, {
    query: { city_code: cityCode, limit, search_substring: search },
    signal: abortSignal,
    read: asCatalogueAnswer,
  })

/** The app doesn't use this at present. */
export const getFrequentTestsCheckups = ({
  cityCode,
  groupBy,
  abortSignal,
}: {
  cityCode: string
  groupBy: 'masterTest' | 'masterPackage'
  abortSignal?: AbortSignal
}) =>
  main.get('/customer/tests/frequent/', {
    query: { city_code: cityCode, group_by: groupBy },
    signal: abortSignal,
    read: asCatalogueAnswer,
  })

const asRefusal = asRecord({ detail: asText })

type CartItemIds = { testIds: RecordId[]; checkupIds: RecordId[]; cityCode: string }

/** The cart's items as a city offers them: by their public ids; tests may be named by their master ids too. */
export async function getTestsCheckupsNew({ testIds, checkupIds, cityCode }: CartItemIds) {
  const checkups = idPairs('velzin_package_ids', checkupIds)
  const tests = idPairs('velzin_test_ids', testIds)
  // Counts the ids as they were passed, repeats included, so the limit is never below the number
  // of ids sent. Test ids 5, 5 and 7 without checkups send two pairs and a limit of 3.
  const limit = (checkups ? checkupIds.length : 0) + (tests ? testIds.length : 0)
  const response = await loggedFetch(
    API_HOST + uri`/customer/tests/?city_code=${cityCode}` + checkups + tests + uri`&limit=${limit}`,
  )
  // Read before the status is checked, as a refusal carries its reason in the body.
  const answer = await readBody(response)
  if (response.status >= 300) throw new Error(asRefusal(answer)?.detail)
  // Any other status below 300 gives undefined, which differs from an answer with empty lists.
  return response.status === HTTP_STATUS_CODES.OK ? asCartItems(answer) : undefined
}

/**
 * Each pair starts with "&", so the result can only follow a first parameter. Repeated and empty
 * ids are dropped; no ids give an empty text, which also sets that part of the limit to 0.
 */
const idPairs = (name: string, ids: RecordId[]) =>
  [...new Set(ids)]
    .filter(Boolean)
    .map(id => uri`&${name}=${id}`)
    .join('')
