/*
 * Checks SlotSelectionView by the text it shows and by its calls to mocked operations. `pickers`
 * draws one view for each collection, numbered from 1 and inside its own testID, so a test can
 * read or press one collection apart from the others. The cases vary the collection's state, the
 * opened collection and the instant slot.
 */
import { ThemeProvider } from '@react-navigation/native'
import { act, fireEventAsync, renderAsync, screen, within } from '@testing-library/react-native'
import { StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { SlotSelectionView, type SlotSelectionViewProps } from '@/features/slots/picker/SlotSelectionView'
import { daysFrom } from '@/features/slots/selectableDays'
import { convertRawSlotsToSlots } from '@/features/slots/slotGroups'
import { initialSlotState, type Collection } from '@/features/slots/state/slotState'
import { aPatient, bookingStore } from '@/testing/bookingStore'
import { lightTheme } from '@/ui/theme'

/**
 * The times carry no zone, and the tests expect them five and a half hours later, in Indian time:
 * 03:30 shows as 09:00 AM and 13:30 as 07:00 PM.
 */
const NINE = { slot_datetime: '2024-01-05T03:30:00', is_morning_slot: true }
const SEVEN_PM = { slot_datetime: '2024-01-05T13:30:00' }
const DAY: Collection = {
  selectableDays: daysFrom('2024-01-05', 2),
  selectedDateIndex: 0,
  status: 'loaded',
  slots: convertRawSlotsToSlots([NINE, SEVEN_PM]),
}
const CHOSEN = { ...DAY, selectedSlot: NINE }
/**
 * In Indian time this slot falls on the next day, at 01:37 AM on January 5. The duration comes
 * from initialSlotState, and the cases below expect it to be 10 minutes.
 */
const OFFER = {
  ...initialSlotState.instantSlot,
  isAvailable: true,
  slot: { slot_datetime: '2024-01-04T20:07:00' },
}

/**
 * Only collections 1 and 2 have a rule, and its label holds the sequence, so the text shows whose
 * tags were drawn. A third collection has none.
 */
const store = bookingStore(
  aPatient('1', {
    collectionDetails: [1, 2].map(sequence => ({
      sequence,
      pre_requisites: [{ icon: 'meal', label: `Rule ${sequence}` }],
    })),
  }),
)
const operations = {
  selectSlot: jest.fn(),
  selectInstantSlot: jest.fn(),
  handleChangeDate: jest.fn(),
  handleOpenCollection: jest.fn(),
  tryAgain: jest.fn(),
  handleSupport: jest.fn(),
  showCollectionDetails: jest.fn(),
}

/**
 * The props are spread last, so a case can replace a default, but it does so for all the
 * collections at once.
 */
const pickers = (collections: Collection[], props: Partial<SlotSelectionViewProps> = {}) => (
  <Provider store={store}>
    <ThemeProvider value={lightTheme}>
      {collections.map((collection, index) => (
        <View key={index} testID={`picker-${index + 1}`}>
          <SlotSelectionView
            {...operations}
            collection={collection}
            collectionNumber={index + 1}
            noOfCollections={collections.length}
            openedCollection={1}
            isScreenLoading={false}
            isAutomaticSlotSelection={false}
            isInstantSlotEnabled
            instantSlot={initialSlotState.instantSlot}
            {...props}
          />
        </View>
      ))}
    </ThemeProvider>
  </Provider>
)
const picker = (number: number) => screen.getByTestId(`picker-${number}`)

// The operations are shared by all tests, so their calls must be emptied before each one.
beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

/**
 * The matcher joins the texts without gaps and compares a string with the whole content. A case
 * with a string therefore also proves that nothing else is shown, while a regular expression
 * checks only a part.
 */
const DAYS = 'Select dayJAN05FridayJAN06SaturdaySelect preferred time / slot'

// A shimmer has no text, so whatever is loading is missing from the expected string. A day on its
// way keeps the days but loses the rule and the times, and the first load loses the days too.
test.each<[string, Collection, Partial<SlotSelectionViewProps>, string | RegExp]>([
  ['slots', DAY, {}, `${DAYS}Rule 1Morning09:00 AMEvening07:00 PM`],
  ['a day on its way', { ...DAY, status: 'loading' }, {}, DAYS],
  ['the first load', DAY, { isScreenLoading: true }, 'Select daySelect preferred time / slot'],
  ['a full day', { ...DAY, slots: undefined }, {}, /Rule 1All Slots Booked.*Contact support$/],
  ['a day that failed', { ...DAY, status: 'failed' }, {}, /Rule 1Something went wrong.*Try Again/],
  [
    'an instant visit, also while loading',
    { ...DAY, status: 'loading' },
    { instantSlot: OFFER },
    /INSTANT.* in 10 mins.$/,
  ],
  [
    'no instant visit while it is asked for',
    DAY,
    { instantSlot: { ...OFFER, isLoading: true } },
    /Rule 1Morning/,
  ],
  [
    'no instant visit where there are none',
    DAY,
    { instantSlot: OFFER, isInstantSlotEnabled: false },
    /Rule 1Morning/,
  ],
])('a single collection shows %s', async (_name, collection, props, text) => {
  await renderAsync(pickers([collection], props))
  expect(picker(1)).toHaveTextContent(text)
})

test('only the open collection offers its days and times, and a chosen time is not chosen again', async () => {
  await renderAsync(pickers([CHOSEN, CHOSEN, DAY], { openedCollection: 2 }))
  // The row's format has two spaces on each side of the bar, which the matcher collapses to one.
  expect(picker(1)).toHaveTextContent('1st CollectionView Details09:00 AM | Jan 05, 2024')
  expect(picker(2)).toHaveTextContent(`2nd CollectionView DetailsRule 2${DAYS}Morning09:00 AMEvening07:00 PM`)
  expect(picker(3)).toHaveTextContent('3rd CollectionView Details')

  // getByRole throws if a name is found twice, so this also proves that the closed collections
  // offer no times or days. 09:00 AM is already chosen in collection 2, hence the single call of
  // selectSlot below.
  for (const name of ['09:00 AM', '07:00 PM', 'Saturday 06 JAN'])
    await fireEventAsync.press(screen.getByRole('radio', { name }))
  await fireEventAsync.press(within(picker(3)).getByText('View Details'))
  expect(operations.selectSlot.mock.calls).toMatchObject([[2, SEVEN_PM]])
  expect(operations.handleChangeDate.mock.calls).toEqual([[2, 1]])
  expect(operations.showCollectionDetails.mock.calls).toEqual([[3]])
})

test.each([
  [false, [[1], [2]]],
  [true, [[1]]],
])('filled automatically: %s; the rows reopen %j', async (isAutomaticSlotSelection, calls) => {
  // With two collections, an openedCollection of 3 leaves both closed, so both show a row. After
  // an automatic selection, the press on the second row must do nothing.
  await renderAsync(pickers([CHOSEN, CHOSEN], { openedCollection: 3, isAutomaticSlotSelection }))
  for (const row of screen.getAllByText(/Jan 05, 2024/)) await fireEventAsync.press(row)
  expect(operations.handleOpenCollection.mock.calls).toEqual(calls)
})

// DAY has no selected slot, so the time in the first collection can only come from the offer.
test('the instant visit stands as the choice of the first collection', async () => {
  await renderAsync(
    pickers([DAY, DAY, DAY], { openedCollection: 2, instantSlot: { ...OFFER, isSelected: true } }),
  )
  expect(picker(1)).toHaveTextContent(/01:37 AM \| Jan 05, 2024$/)
  expect(picker(3)).toHaveTextContent('3rd CollectionView Details')
})

test('the timeline fills as the customer gets on, and empties on the way back', async () => {
  const at = (openedCollection: number) => pickers([CHOSEN, DAY, DAY], { openedCollection })
  async function filledAfter(ms: number) {
    await act(async () => void jest.advanceTimersByTime(ms))
    return screen
      .getAllByTestId('timeline-progress')
      .map(({ props }) => parseFloat(StyleSheet.flatten(props.style).height))
  }
  await renderAsync(at(1))
  expect(await filledAfter(520)).toEqual([50, 0])
  await screen.rerenderAsync(at(2))
  // The heights move from 50 and 0 to 100 and 50, so near the middle of the 520 ms they are about
  // 75 and 25. The precision of -1 accepts a difference of less than 5.
  expect(await filledAfter(250)).toEqual([expect.closeTo(75, -1), expect.closeTo(25, -1)])
  expect(await filledAfter(270)).toEqual([100, 50])
  await screen.rerenderAsync(at(1))
  expect(await filledAfter(520)).toEqual([50, 0])
})
