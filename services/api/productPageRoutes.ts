/*
 * Builds the app's pages for single tests and checkups, and the comparison of checkups, for one
 * city at a time. A page joins the product's fixed data with the city's record from `catalogueOf`.
 * If the product has a guide, `contentPage` makes the whole answer from it; otherwise a plain 'v1'
 * record is returned. Both page routes first demand the headers of the app, while the comparison
 * reads only its city code.
 */
import { catalogueOf, isOffered } from '../catalogue/cityCatalogue'
import { type Checkup, CHECKUPS, TESTS } from '../catalogue/products'
import { pathOf } from '../hosts'
import { contentPage } from '../product-pages/contentPage'
import { findGuide, samplesOf } from '../product-pages/guides'
import { type CompanyRequest, Refusal, type Route } from '../server/exchange'
import { matching, oneOf, readFields, readQuery } from '../server/fields'
import type { CompanyState } from '../state'
import { cityCode } from './catalogueRoutes'

/**
 * Numbers joined by dots: '7' and '7.10.2' pass, '7.' does not.
 */
const version = matching(/^\d+(\.\d+)*$/, 'Name the app’s version.')

/**
 * Returns nothing: the fields are read only so that a missing or wrong header is refused. The
 * headers are looked up in lower case but named in the refusal as the app writes them.
 */
function refuseStrangers({ headers }: CompanyRequest) {
  const named = { 'App-Version': headers['app-version'], 'Client-Code': headers['client-code'] }
  readFields(named, { 'App-Version': version, 'Client-Code': oneOf('android', 'ios') })
}

const notOffered = (kind: string, id: string, city: string) =>
  new Refusal(404, { detail: `There is no ${kind} ${id} in ${city}.` })

/** The parameters of a checkup, grouped as the laboratory groups them. */
function profilesOf({ tests }: Checkup) {
  // The map keeps sections in the order they first appear, and the sets drop repeated parameters.
  // Two tests of one section that measure A, B and B, C give one profile with A, B, C.
  const profiles = new Map<string, Set<string>>()
  for (const { section, measures } of tests)
    profiles.set(section, new Set([...(profiles.get(section) ?? []), ...measures]))
  return [...profiles].map(([name, parameters]) => ({ name, parameters: [...parameters] }))
}

/** For these cities the app asks for a neighbouring city's plans. */
const WITHOUT_OWN_PLANS = ['NDM', 'FBD']

const host = 'CMS_API_HOST'

const hostsOf = ({ origin, siteOrigin }: CompanyState) => ({
  media: origin + pathOf('MEDIA_HOST'),
  site: siteOrigin,
})

export const productPageRoutes = (state: CompanyState): Route[] => [
  {
    host,
    method: 'GET',
    path: '/product_page/test_pdp/:/:',
    respond(request, city = '', id = '') {
      refuseStrangers(request)
      // The id in the path is text, so the comparison is of texts: '07' does not find the test 7.
      const test = TESTS.find(each => String(each.id) === id)
      const record = test && catalogueOf(city).tests.get(test.id)
      // An unknown test, one that the city's catalogue lacks and one not offered there get the
      // same 404.
      if (!record || !isOffered(record)) throw notOffered('test', id, city)
      const guide = findGuide('test', test.id)
      if (guide) return contentPage(guide, record, city, hostsOf(state))
      const description = `${test.about} ${test.name} measures ${listed(test.measures)}.`
      const result = {
        ...record,
        description,
        sampleRequired: test.samples.join(', '),
        numberOfParameters: test.measures.length,
      }
      return { version: 'v1', result }
    },
  },
  {
    host,
    method: 'GET',
    path: '/product_page/package_pdp/:/:',
    respond(request, city = '', id = '') {
      refuseStrangers(request)
      const checkup = CHECKUPS.find(each => String(each.publicId) === id)
      const record = checkup && catalogueOf(city).checkups.get(checkup.publicId)
      if (!record) throw notOffered('checkup', id, city)
      const guide = findGuide('checkup', checkup.publicId)
      if (guide) return contentPage(guide, record, city, hostsOf(state))
      return {
        version: 'v1',
        result: {
          ...record,
          description: checkup.about,
          sampleRequired: samplesOf(checkup.tests).join(', '),
        },
      }
    },
  },
  {
    host,
    method: 'GET',
    path: '/checkup-comparison/',
    respond(request) {
      const { city_code: city } = readQuery(request, { city_code: cityCode })
      if (WITHOUT_OWN_PLANS.includes(city))
        throw new Refusal(404, { detail: `No plans are compared in ${city}.` })
      const { checkups } = catalogueOf(city)
      // A plan must be marked for comparison, not be excluded in this city, and be in its
      // catalogue. The last condition ensures that `data` below finds a record.
      const compared = CHECKUPS.filter(
        plan => plan.isCompared && !plan.uncomparedIn.includes(city) && checkups.has(plan.publicId),
      )
      return {
        result: {
          checkups: compared.map(checkup => ({
            id: checkup.catalogueId,
            velzinId: String(checkup.publicId),
            name: checkup.name,
            description: checkup.about,
            inclusiveOf: `${checkup.tests.length} tests`,
            profiles: profilesOf(checkup),
            data: checkups.get(checkup.publicId),
          })),
        },
      }
    },
  },
]

function listed(names: string[]) {
  // Names at most five. Seven names give 'A, B, C, D, E and 2 more'.
  const shown = names.slice(0, 5)
  const rest = names.length - shown.length
  if (rest > 0) return `${shown.join(', ')} and ${rest} more`
  // Replaces the last comma only: 'A, B, C' becomes 'A, B and C', and a single name stays as it
  // is.
  return shown.join(', ').replace(/, ([^,]*)$/, ' and $1')
}
