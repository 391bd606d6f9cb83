/*
 * Answers what the app asks about tests and checkups: search, lookup by id, popular products,
 * earlier bookings and tags. A handler checks its query with `readQuery`, takes records from the
 * city's catalogue and cuts them to the wanted size. Search, lookup and popular products give the
 * records as the catalogue has them, while tags and earlier bookings pass through `isOffered`,
 * `tagProduct` and `pageOf`. Products are found by their public id in the catalogue's maps, but
 * bookings hold master ids and have to be searched for.
 */
import {
  catalogueOf,
  type CheckupRecord,
  isOffered,
  LOGISTIC_HOURS,
  type TestRecord,
} from '../catalogue/cityCatalogue'
import { popularIn, search } from '../catalogue/search'
import { type Tag, TAGS } from '../catalogue/tags'
import { CITIES } from '../data/cities'
import { Refusal, type Route } from '../server/exchange'
import { anyText, count, oneOf, optional, readQuery } from '../server/fields'
import type { CompanyState } from '../state'

/**
 * The list is made once, when the module loads, and holds only live cities, so the code of any
 * other city is refused like an unknown one.
 */
export const cityCode = oneOf(...CITIES.filter(city => city.live).map(city => city.city_code))
const PAGE = { city_code: cityCode, limit: optional(count), offset: optional(count) }

/**
 * The two kinds are told apart by this key alone, so a test record must never get a
 * `velzinPackageId`.
 */
const isCheckup = (product: TestRecord | CheckupRecord): product is CheckupRecord =>
  'velzinPackageId' in product

/** Tags and earlier orders give tests and checkups in this one shape. */
function tagProduct(product: TestRecord | CheckupRecord) {
  const { consumerPrice, hasProductPage, isFastingRequired, appTatInformation } = product
  // `id` is the master id here and `velzinId` the public one. A test without a group lists itself:
  // it has 0 parameters, yet `tests` holds its own name.
  const kind = isCheckup(product)
    ? {
        id: product.masterPackageId,
        velzinId: product.velzinPackageId,
        name: product.packageName,
        type: 'checkup',
        netPrice: product.totalTestsPrice,
        numberOfParameters: product.numberOfParameters,
        tests: product.testsMetadata.map(({ testName }) => testName),
      }
    : {
        id: product.masterTestId,
        velzinId: product.velzinTestId,
        name: product.testName,
        type: 'test',
        netPrice: product.strikeOffPrice,
        numberOfParameters: product.groupTests.length,
        tests: product.groupTests.length > 0 ? product.groupTests : [product.testName],
      }
  return {
    ...kind,
    consumerPrice,
    hasProductPage,
    isFastingRequired: isFastingRequired === 1,
    appTatInformation,
  }
}

type Page = { limit?: number; offset?: number }

/**
 * The defaults step in when the query leaves a value out. With 25 items, a limit of 10 and an
 * offset of 20 the page has 5 items, and an offset past the end gives an empty one.
 */
const pageOf = <Item>(items: Item[], { limit = 10, offset = 0 }: Page) => items.slice(offset, offset + limit)

function productsOfTag(tag: Tag, city: string, page: Page) {
  const { tests, checkups } = catalogueOf(city)
  // Only the checkups of a tag have a `publicId`. A product that the city's catalogue lacks turns
  // into an empty list, which flatMap drops.
  const listed = tag.products.flatMap<TestRecord | CheckupRecord>(product =>
    'publicId' in product ? (checkups.get(product.publicId) ?? []) : (tests.get(product.id) ?? []),
  )
  // The filter comes before the cut, so products that aren't offered take no room on a page: of 12
  // listed with one not offered, the first page still has 10 and the second has 1.
  return pageOf(listed.filter(isOffered), page).map(tagProduct)
}

export function catalogueRoutes(state: CompanyState): Route[] {
  // Reads the origin when a request is answered, not when the routes are made.
  const tagRecord = ({ id, name, description }: Tag) => ({
    id,
    name,
    description,
    icon_url: `${state.origin}/media/tags/${id}/icon.svg`,
    banner_url: `${state.origin}/media/tags/${id}/banner.svg`,
  })

  return [
    {
      host: 'DRAVIK_HOST',
      method: 'GET',
      path: '/:/search/aggregated',
      respond(request) {
        const wanted = readQuery(request, { city_code: cityCode, limit: count, search_substring: anyText })
        // The limit holds for each list by itself, so a limit of 50 can give 50 tests and 50
        // checkups.
        const { tests, checkups } = search(wanted.city_code, wanted.search_substring)
        return {
          tests: tests.slice(0, wanted.limit),
          packages: checkups.slice(0, wanted.limit),
          logisticTat: LOGISTIC_HOURS,
        }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/tests/',
      respond(request) {
        state.tokens.holderIfAny(request)
        const { city_code, limit } = readQuery(request, { city_code: cityCode, limit: count })
        const { tests, checkups } = catalogueOf(city_code)
        // The name is repeated for each id, so getAll is needed:
        // `velzin_test_ids=79&velzin_test_ids=56` gives [79, 56]. Text that is no number becomes
        // NaN and finds nothing.
        const ids = (name: string) => new URLSearchParams(request.query).getAll(name).map(Number)
        // Keeps the order of the ids in the query. Unknown ids vanish, an id sent twice gives its
        // product twice, and `isOffered` isn't asked, so a product can be here that tags leave
        // out.
        return {
          packages: ids('velzin_package_ids')
            .flatMap(id => checkups.get(id) ?? [])
            .slice(0, limit),
          tests: ids('velzin_test_ids')
            .flatMap(id => tests.get(id) ?? [])
            .slice(0, limit),
        }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/tests/frequent/',
      respond(request) {
        state.tokens.holderIfAny(request)
        const { city_code, group_by } = readQuery(request, {
          city_code: cityCode,
          group_by: oneOf('masterTest', 'masterPackage'),
        })
        const { tests, checkups } = popularIn(city_code)
        // The answer has just the list that was asked for; the key of the other is absent, not
        // empty.
        const popular = group_by === 'masterTest' ? { tests } : { packages: checkups }
        return { ...popular, logisticTat: LOGISTIC_HOURS }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/previously-booked/',
      respond(request) {
        const number = state.tokens.holderIfAny(request)
        const wanted = readQuery(request, { ...PAGE, product_type: optional(oneOf('test', 'checkup')) })
        const { tests, checkups } = catalogueOf(wanted.city_code)
        // Someone who isn't signed in has no orders, and so gets an empty list.
        const orders = number ? state.orderBook.ofCustomer(number) : []
        const items = orders.flatMap(({ patients }) => patients.flatMap(patient => patient.items))
        // The lookups give the catalogue's own record objects, so the Set can drop a product
        // booked twice by identity. Copies made before this point would all be kept. What the city
        // doesn't have falls out.
        const booked = new Set(
          items.flatMap(
            item =>
              (item.is_package
                ? [...checkups.values()].find(one => one.masterPackageId === item.master_package_id)
                : [...tests.values()].find(one => one.masterTestId === item.master_test_id)) ?? [],
          ),
        )
        const { product_type: type } = wanted
        // The order counts: `isOffered` needs the catalogue's record, `type` exists only after
        // `tagProduct`, and the page is cut last so that it is full of the wanted type.
        const products = [...booked]
          .filter(isOffered)
          .map(tagProduct)
          .filter(product => !type || product.type === type)
        return { products: pageOf(products, wanted) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/tests_checkups_tagging/tag_group/',
      respond(request) {
        const { tag_group_id, city_code, ...page } = readQuery(request, { ...PAGE, tag_group_id: count })
        // Limit and offset apply to the tags here, not to the products.
        const tags = pageOf(
          TAGS.filter(({ groups }) => groups.includes(tag_group_id)),
          page,
        )
        // This is the first tag of the page: with an offset of 4 it is the group's fifth. Its
        // products get an empty page, which means the first 10.
        const [first] = tags
        return {
          tags: tags.map(tagRecord),
          first_tag_related_products: first ? productsOfTag(first, city_code, {}) : [],
        }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/tests_checkups_tagging/products/',
      respond(request) {
        const { tag_id, city_code, ...page } = readQuery(request, { ...PAGE, tag_id: count })
        const tag = TAGS.find(({ id }) => id === tag_id)
        // A group without tags gives empty lists above, but a single tag that doesn't exist is
        // refused.
        if (!tag) throw new Refusal(404, { detail: `There is no tag ${tag_id}.` })
        return { id: tag.id, name: tag.name, products: productsOfTag(tag, city_code, page) }
      },
    },
  ]
}
