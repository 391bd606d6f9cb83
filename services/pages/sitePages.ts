/*
 * Holds the texts of the public web site and turns a path into a finished page. The table of pages
 * is put together once, when the module loads: written entries first, then one for each product
 * guide under its own path. A request just looks up its path, draws the picture if there is one
 * and passes the content to the site's shell. Because the guides come last, a guide with the same
 * path as a written entry would replace it.
 */
import { draw, type Picture } from '../pictures/poster'
import { BRAND } from '../pictures/scenes/brand'
import { CAMPAIGNS } from '../pictures/scenes/campaigns'
import { HEROES } from '../pictures/scenes/heroes'
import { PRODUCT_PAGES } from '../pictures/scenes/productPages'
import { type Guide, GUIDES, measuresOf, sitePathOf } from '../product-pages/guides'
import { pageShell } from './shell'

/**
 * A page needs just a title and a lead. Without a scene it has no picture, and without sections it
 * ends after the lead.
 */
type SitePage = {
  title: string
  lead: string
  scene?: Picture
  sections?: [heading: string, text: string][]
}

/**
 * Both store addresses, for Android and iOS, share this one object, so a change shows on both.
 */
const STORE_PAGE: SitePage = {
  title: 'Patient, the app of Velzin',
  lead: 'Book laboratory tests at home, follow your order, read your reports.',
  scene: HEROES['/heroes/new-customers.svg'],
  sections: [['What is new', 'A faster start, and clearer reports.']],
}

/** The page that the link to a shared product opens. */
const productPage = ({ name, what, whoFor, reading, subject, tests }: Guide): SitePage => ({
  title: name,
  lead: what,
  scene: PRODUCT_PAGES[`/products/${subject}.svg`],
  sections: [
    ['Is it for you?', whoFor],
    ['What is measured', measuresOf(tests).join(', ')],
    ['Reading the results', reading],
  ],
})

/** The pages that the app links to, each a few honest paragraphs. */
const PAGES: Record<string, SitePage> = {
  '/': {
    title: 'Laboratory tests, at your door',
    lead: 'Our people collect your sample at home. Our own laboratories test it, most of the time within hours.',
    scene: BRAND['/labs/on-time.svg'],
    sections: [
      ['Choose', 'More than 300 tests and 40 checkups, with prices you see before you book.'],
      ['Stay home', 'One visit for the whole family, from six in the morning to ten at night.'],
      ['Understand', 'Reports that say what each value means.'],
    ],
  },
  '/terms': {
    title: 'Terms of use',
    lead: 'What you can expect of us, and what we ask of you.',
    sections: [
      [
        'Booking',
        'A booking is agreed when we confirm its time. Until our people are on their way you can move or cancel it without a fee.',
      ],
      ['Prices', 'You pay the price shown in your order. A refund goes back the way the payment came.'],
      ['Reports', 'A report informs you and your doctor. It does not replace a doctor’s advice.'],
      [
        'Your account',
        'Keep your phone and its codes to yourself: whoever signs in with your number sees your reports.',
      ],
    ],
  },
  '/privacy-policy': {
    title: 'Privacy',
    lead: 'Your health is your own business. We keep what we need to test your sample and to tell you the result.',
    sections: [
      ['What we keep', 'Your name, number, addresses, family members, orders and reports.'],
      [
        'Who sees it',
        'The people who collect and test your sample, and nobody whom you did not ask us to tell.',
      ],
      [
        'Your say',
        'You can correct your data in the app at any time, and delete your account with everything in it.',
      ],
    ],
  },
  '/family-health-pass-2': {
    title: 'Family Health Pass',
    lead: 'One pass for everyone at home: a yearly checkup each, and lower prices on every test in between.',
    scene: CAMPAIGNS['/banners/family-health-pass.svg'],
    sections: [['Who is included', 'You, your partner, children and parents, at one address or at several.']],
  },
  '/campaign-elder-patient': {
    title: 'Gentle care for your parents',
    lead: 'People trained for thin veins and worried hearts, who take their time.',
    scene: CAMPAIGNS['/banners/senior-care.svg'],
    sections: [
      ['You are kept informed', 'Book from anywhere. The report reaches you and your parents at once.'],
    ],
  },
  '/products/personalised-health-checkup': {
    title: 'A checkup made for you',
    lead: 'Your age, your habits and your family’s history decide what is worth testing. The rest we leave out.',
    scene: CAMPAIGNS['/banners/personalised-checkup.svg'],
  },
  '/store/android': STORE_PAGE,
  '/store/ios': STORE_PAGE,
  ...Object.fromEntries(GUIDES.map(guide => [sitePathOf(guide), productPage(guide)])),
}

/**
 * Returns the whole HTML document, or undefined for a path that has no page. The caller has to
 * choose the answer for that case.
 */
export function sitePage(path: string): string | undefined {
  // One slash at the end is ignored: '/terms/' finds '/terms'. The root is left alone, since
  // removing its slash would leave an empty key that isn't in the table. With two slashes at the
  // end, one remains and nothing is found.
  const page = PAGES[path.length > 1 ? path.replace(/\/$/, '') : path]
  if (!page) return undefined
  const { title, lead, scene, sections = [] } = page
  // The picture is drawn without the pill among its words. That is done on copies of the scene and
  // its words, because the scene objects are shared with other modules and would otherwise lose
  // the pill there, too. A scene without words stays without them.
  const picture = scene
    ? `<div class="picture">${draw({ ...scene, words: scene.words && { ...scene.words, pill: undefined } })}</div>`
    : ''
  // Heading and text go in as HTML and are not escaped, so a sign such as & or < in a section must
  // already be written as markup.
  const texts = sections.map(([heading, text]) => `<h2>${heading}</h2><p>${text}</p>`)
  return pageShell(title, `${picture}<h1>${title}</h1><p class="lead">${lead}</p>${texts.join('')}`)
}
