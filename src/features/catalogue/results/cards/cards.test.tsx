/*
 * Renders whole test and checkup cards and compares the text they show, line by line, with what is
 * expected. `testCard` and `checkupCard` fill in a minimal record, so each case names only the
 * fields it is about, and `lines` flattens the drawn tree into strings. Later tests press parts of
 * a card to check folding, the sheet of members, the event sent with it and the reset when a card
 * is reused.
 */
import { ThemeProvider } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Dimensions } from 'react-native'
import { Provider } from 'react-redux'
import type { SearchCheckupResult, SearchTestResult } from '@/core/api/catalogueRecords'
import { renderGroupTests } from '@/features/catalogue/results/cards/groupTests'
import { SearchCheckupItem } from '@/features/catalogue/results/cards/SearchCheckupItem'
import { SearchTestItem } from '@/features/catalogue/results/cards/SearchTestItem'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { freshStore } from '@/testing/freshStore'
import { lightTheme } from '@/ui/theme'

/**
 * One store serves all tests in this file, so a test that changed the cart would affect those
 * after it.
 */
const store = freshStore()
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <ThemeProvider value={lightTheme}>{children}</ThemeProvider>
  </Provider>
)

const inList = { index: 0, searchTerm: '', onPressSelect() {}, onViewDetails() {} }
/**
 * The case's fields are spread last and replace the defaults, which is how a later test changes
 * the id.
 */
const testCard = (test: Partial<SearchTestResult>) => (
  <SearchTestItem {...inList} test={{ id: 7, testName: 'Lipids', consumerPrice: 1200, ...test }} />
)
/**
 * `productPage` is a property of the card, apart from the record's `hasProductPage`, so the two
 * can be set against each other.
 */
const checkupCard = (checkup: Partial<SearchCheckupResult>, productPage = false) => (
  <SearchCheckupItem
    {...inList}
    checkup={{ id: 8, velzinPackageId: 80, packageName: 'Heart', consumerPrice: 900, ...checkup }}
    productPage={productPage}
    shouldShowComparison={false}
    openComparisonModal={() => {}}
  />
)

type Drawn = ReturnType<typeof screen.toJSON> | string

/** Every line of text, from the top. A stray 0 would stand among them. */
function lines(drawn: Drawn = screen.toJSON()): string[] {
  // Null and empty strings give no line, so a part that draws nothing leaves no trace in the
  // result.
  if (!drawn || typeof drawn === 'string') return drawn ? [drawn] : []
  if (Array.isArray(drawn)) return drawn.flatMap(one => lines(one))
  // A text joins everything nested in it into one line, so '₹' and '1200' become '₹1200'. Other
  // elements pass on the lines of their children one by one.
  const inner = (drawn.children ?? []).flatMap(one => lines(one))
  // A sign is a text without words.
  return drawn.type === 'Text' && inner.length > 0 ? [inner.join('').replace(/\s+/g, ' ').trim()] : inner
}

const resize = (width: number) =>
  act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width } }))

/**
 * One name more than a line shows, so a rest and a sheet are needed. Two of the names contain
 * "protein", which shows that only the first match moves.
 */
const FOUR = ['Iron', 'Total Protein', 'Urea', 'Protein Ratio']

// A match is found regardless of case and is moved to the front, while the others keep their
// order. For 'ratio' the fourth of five names leads, two more follow and two remain as the rest.
// Non-breaking spaces are replaced so that the expected strings can be written with ordinary ones.
test.each([
  ['an empty term keeps the order', FOUR, '', ' Iron , Total Protein , Urea and 1 other test   '],
  ['the first match leads', FOUR, 'PROTEIN', ' Total Protein , Iron , Urea and 1 other test   '],
  [
    'also from beyond the third',
    [...FOUR, 'Zinc'],
    'ratio',
    ' Protein Ratio , Iron , Total Protein and 2 other tests   ',
  ],
  ['three have no rest', ['A', 'B', 'C'], 'zinc', ' A , B , C '],
])('the names of a group: %s', (_name, names, term, line) =>
  expect(renderGroupTests(names, term).replaceAll('\u00a0', ' ')).toBe(line),
)

describe('what a card says', () => {
  const appTatInformation = { description: 'Get reports in', tat_string: '9 hours' }
  const FASTING = '10 - 12 hours of fasting required'

  // The first case guards against zeros drawn as text: fasting, list price and lists are all
  // present but empty, and only the price may remain. In the last, 1500 against 1200 gives 20%,
  // and the empty pieces of 'Rest||' add no requisites.
  test.each<[string, Partial<SearchTestResult>, string[]]>([
    [
      'zeros and empty lists',
      {
        isFastingRequired: 0,
        strikeOffPrice: 0,
        groupTests: [],
        testAlias: [],
        requisite: '',
        genderDescription: 'both',
      },
      ['₹1200'],
    ],
    [
      'one member, no discount',
      { strikeOffPrice: 1200, groupTests: ['LDL'], isFastingRequired: 1 },
      ['₹1200', '1 test: LDL', FASTING],
    ],
    [
      'everything',
      {
        strikeOffPrice: 1500,
        appTatInformation,
        testAlias: ['Fats', 'LP'],
        groupTests: FOUR,
        isFastingRequired: true,
        genderDescription: 'female',
        requisite: 'Rest||',
        hasProductPage: true,
      },
      [
        '20% Off',
        '₹1500',
        '₹1200',
        'Get reports in 9 hours',
        'Also known as Fats | LP',
        '4 tests: Iron , Total Protein , Urea and 1 other test',
        FASTING,
        'Recommended for females',
        'Requisites:',
        'Rest Read More',
        'View Details',
      ],
    ],
  ])('a test with %s', (_name, test, expected) => {
    render(testCard(test), { wrapper })
    expect(lines()).toEqual(['Lipids', '+ Add', ...expected])
  })

  // The record claims a product page but the card's switch is off, so no link appears. The count
  // of 0 parameters must not show up as a line either.
  test('a bare checkup still speaks of fasting, and its link follows the switch alone', () => {
    render(checkupCard({ numberOfParameters: 0, hasProductPage: true }), { wrapper })
    expect(lines()).toEqual(['Heart', '+ Add', '₹900', 'No fasting required'])
  })

  // The reverse of the case above: the record denies a product page, yet the switch brings the
  // link. Only one of the two tests requires fasting, which is enough for the whole checkup. The
  // first two lines, name and add button, are cut off before comparing.
  test('a full checkup', () => {
    const testsMetadata = [{ testName: 'Iron' }, { testName: 'Urea', isFastingRequired: 1 as const }]
    const checkup = { totalTestsPrice: 1800, numberOfParameters: 12, testsMetadata, appTatInformation }
    render(checkupCard({ ...checkup, genderDescription: 'male', hasProductPage: false }, true), { wrapper })
    expect(lines().slice(2)).toEqual([
      '50% Off',
      '₹1800',
      '₹900',
      '12 parameters included',
      'Tests included: Iron , Urea',
      'Get reports in 9 hours',
      FASTING,
      'Recommended for males',
      'View Details',
    ])
  })
})

// The text has 31 letters. At a width of 360 the limit is 30.6, so 30 letters and the dots remain;
// at 365 it is 31.025 and the text stays whole. The spaces around it in the record must not count,
// or it would still be cut.
test('the first requisite is cut by the width of the window, and a tap shows them all', () => {
  const first = 'Drink nothing but water at dawn'
  resize(360)
  render(testCard({ requisite: `  ${first} |Rest` }), { wrapper })
  expect(lines().at(-1)).toBe('Drink nothing but water at daw... Read More')
  resize(365)
  expect(lines().at(-1)).toBe(`${first} Read More`)

  // The heading is pressed rather than "Read More", since the whole block reacts.
  fireEvent.press(screen.getByText('Requisites:'))
  expect(lines().slice(-3)).toEqual([first, 'Rest', 'Read Less'])
  fireEvent.press(screen.getByText('Read Less'))
  expect(lines().at(-1)).toBe(`${first} Read More`)
})

// With a product page there is no separate link, so the line has to open the sheet by itself, and
// it reports a view. The link opens the same sheet without an event, hence the empty list of
// services.
test.each([
  ['its line, with a product page too', /^4 tests/, true, ['appsFlyer']],
  ['its link', 'View all tests', false, []],
])('all members of a group are listed by %s', async (_name, pressed, hasProductPage, services) => {
  listenToServices()
  render(testCard({ velzinTestId: 70, groupTests: FOUR, hasProductPage }), { wrapper })
  fireEvent.press(screen.getByText(pressed))
  await screen.findByText('4 Tests included')
  // On the card the names are joined into one line, so finding each as a line of its own shows
  // that the sheet lists them, including the fourth, which the card leaves out.
  expect(lines()).toEqual(expect.arrayContaining(FOUR))

  await whenSent()
  const product = { af_content_id: 7, af_content: 'Lipids', af_content_type: 'test', af_price: 1200 }
  const parameters = { ...product, af_currency: 'INR', from: 'search' }
  expect(told).toEqual(services.map(service => [service, 'logEvent', 'af_content_view', parameters]))
})

// Both stateful parts are opened for test 7, then the same tree is drawn with id 9. Nothing else
// differs, so only the keys made from the id can reset them; without those the sheet and the
// unfolded text would carry over to the other test.
test('a card that is reused for another test starts collapsed and without its sheet', async () => {
  const alike = { groupTests: FOUR, requisite: 'Rest' }
  render(testCard(alike), { wrapper })
  fireEvent.press(screen.getByText('Requisites:'))
  fireEvent.press(screen.getByText('View all tests'))
  await screen.findByText('4 Tests included')

  screen.rerender(testCard({ ...alike, id: 9 }))
  expect(screen.queryByText('4 Tests included')).toBeNull()
  expect(screen.getByText('Read More')).toBeVisible()
})
