/*
 * Assembles the document of a product page from a guide's texts, a city's catalogue record and the
 * addresses of the hosts. The guide supplies what is the same everywhere, such as samples,
 * preparation and sections; the record supplies prices and report time. The price also decides
 * which coupon cards appear. The helpers below return plain data, and the page is put together in
 * one expression.
 */
import type { CheckupRecord, TestRecord } from '../catalogue/cityCatalogue'
import { COUPONS } from '../pricing/coupons'
import { alsoBooked } from './alsoBooked'
import { type Guide, measuresOf, preparationOf, samplesOf, sitePathOf } from './guides'
import { bold, link, rich } from './markup'
import { type Hosts, sectionsOf } from './sections'

/** The "v2" document of a product, with the prices of one city. */
export function contentPage(guide: Guide, record: TestRecord | CheckupRecord, city: string, hosts: Hosts) {
  const { media, site } = hosts
  const reportTime = record.appTatInformation.tat_string
  // The record is spread first so that the fields after it win. A packageName marks a checkup,
  // which gets the id, testName and strikeOffPrice of its guide and total; a test keeps its own
  // and loses just the aliases in SEARCH_WORDS.
  return {
    version: 'v2',
    productData: {
      productInformation: {
        ...record,
        ...('packageName' in record
          ? { id: guide.id, testName: guide.name, strikeOffPrice: record.totalTestsPrice }
          : { testAlias: record.testAlias.filter(alias => !SEARCH_WORDS.includes(alias)) }),
        heading: guide.name,
        numberOfParameters: measuresOf(guide.tests).length,
        requisites: requisitesOf(guide).map(([icon, label]) => ({
          icon: `${media}/requisites/${icon}.svg`,
          label,
        })),
        thingsToConsider: preparationOf(guide.tests),
      },
      couponCard: offersFor(record.consumerPrice),
      secondaryData: {
        productDetails: { content: sectionsOf({ ...guide, ...hosts, reportTime }) },
        trustMarkers: {
          enabled: true,
          content: [
            { title: 'Certified', subtitle: 'laboratories', image: { src: `${media}/icons/nabl.svg` } },
            { title: 'Trained', subtitle: 'collectors', image: { src: `${media}/labs/training-icon.svg` } },
            { title: 'Report in', subtitle: reportTime, image: { src: `${media}/icons/reports.svg` } },
          ],
        },
      },
    },
    config: {
      pageWebUrl: site + sitePathOf(guide),
      mWeb: { sections: bottomFold(guide, city, media) },
      reviewedBy: rich(
        'General information from ',
        bold('Velzin’s laboratory team'),
        '. For advice on your own health, ask your doctor. More at ',
        link('Velzin', site),
        '.',
      ),
    },
  }
}

/** Aliases that help the search, but name an illness or an organ and not the test. */
const SEARCH_WORDS = [
  ...[
    'Diabetes',
    'Hashimoto',
    'Inflammation',
    'AIDS',
    'Cervical',
    'Corona',
    'Lupus',
    'Back Pain',
    'Pancreas',
  ],
  ...[
    'Rheumatoid Arthritis',
    'Ankylosing Spondylitis',
    'Osteoporosis',
    'Acidity',
    'Viral Fever',
    'Rat Fever',
  ],
  ...['Food Intolerance', 'Cat', 'Dog', 'Pollen', 'German Measles', 'Urinary Infection', 'UTI', 'IBD'],
  ...[
    'Gut Inflammation',
    'Polycystic Ovary',
    'PCOD',
    'Coeliac',
    'Swine Flu',
    'Leptospirosis',
    'Heart Rhythm',
  ],
]

/**
 * Pairs the name of an icon file with its label; contentPage turns the name into an address.
 */
function requisitesOf({ tests, gender }: Guide): [icon: string, label: string][] {
  const samples = samplesOf(tests).map((sample): [string, string] => [
    sample === 'Blood' ? 'blood' : 'container',
    `${sample} sample`,
  ])
  // One fasting test is enough to make the whole product a fasting one. The gender serves as both
  // the icon's name and the key of its label.
  return [
    ...samples,
    tests.some(test => test.isFasting) ? ['fasting', 'Fast for 10 to 12 hours'] : ['meal', 'No fasting'],
    [gender, { both: 'For women and men', female: 'For women', male: 'For men' }[gender]],
  ]
}

/** On cheaper tests a coupon saves too little to be worth a card. */
const LEAST_RUPEES = 200

/** The coupons that this product alone is enough for. */
const offersFor = (rupees: number) =>
  COUPONS.flatMap(({ code, off, leastRupees, isForNewCustomers }, index) => {
    // The higher of the two limits counts: VELZIN20 has no minimum of its own and appears from
    // ₹200, HLVUXJ07 from ₹500. Coupons of a fixed sum and gifts get no card.
    if (!('percent' in off) || rupees < Math.max(leastRupees, LEAST_RUPEES)) return []
    const orders = isForNewCustomers ? 'your first order' : `orders from ₹${leastRupees}`
    // Beyond the cap the percentage would promise too much. With 20% and at most ₹1000, a price of
    // ₹6000 would give ₹1200, so the card says ₹1000; at ₹5000 the two are equal and it says 20%.
    const isCapped = (rupees * off.percent) / 100 > off.mostRupees
    const saving = isCapped ? `₹${off.mostRupees}` : `${off.percent}%`
    // The index is the place in COUPONS and not among the cards, so the id matches the one that
    // couponRecord gives the same coupon.
    return { id: index + 1, couponCode: code, shortDescription: `${saving} off ${orders}` }
  })

/**
 * Builds the sections below the main content. The names of the banners are also the names of their
 * image files.
 */
function bottomFold(guide: Guide, city: string, media: string) {
  const banners = ['family', 'laboratory', 'report'].map(name => ({
    image: { src: `${media}/products/banners/${name}.svg` },
  }))
  const video = { videoId: 'a-visit-at-home', thumbnailSrc: `${media}/products/video.svg` }
  // The banners and the video show how samples are taken.
  const takesSample = samplesOf(guide.tests).length > 0
  // Without a sample the banners stay in the list but are switched off, whereas the video is left
  // out entirely.
  return [
    { id: 1, key: 'UserBookedProductCarousel', enabled: true, data: { products: alsoBooked(guide, city) } },
    { id: 2, key: 'ImageBannersProductPage', enabled: takesSample, data: { banners } },
    { id: 3, key: 'BlogsCarousel', enabled: true },
    ...(takesSample ? [{ id: 4, key: 'ProductVideo', enabled: true, data: video }] : []),
  ]
}
