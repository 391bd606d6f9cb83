import { fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { navigationRef } from '@/core/navigation/navigationRef'
import { CollectionDetailsSection } from '@/features/payment/collection/CollectionDetailsSection'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

jest.mock('@/analytics/EventBroadcaster')

type Given = Pick<ComponentProps<typeof CollectionDetailsSection>, 'address' | 'slotDetails' | 'isLoading'>

const showCollectionDetails = jest.fn()
const show = (given: Given) =>
  showScreen(
    <CollectionDetailsSection
      {...given}
      navigation={navigationRef}
      showCollectionDetails={showCollectionDetails}
    />,
    { name: 'NewPaymentSummary', leadsTo: ['SelectSlots'] },
  )

const at = (slot_datetime: string) => ({ slot_datetime })
const HOME = { label: 'home', autofillLocation: 'Indiranagar', city: 'Bengaluru', pincode: 560038 }

beforeAll(loadSheets)
// In India it is half past one at night on Saturday, the fifth.
beforeEach(() => jest.useFakeTimers({ now: new Date('2030-01-04T20:00:00Z') }))
afterEach(() => jest.useRealTimers())

test.each<[string, Given, string]>([
  ['no slots', { address: HOME }, 'From homeIndiranagarEdit'],
  [
    'a place with a name of its own',
    { address: { ...HOME, label: 'other', labelMetadata: 'Amma’s', autofillLocation: '' }, slotDetails: [] },
    'From Amma’sBengaluru | 560038Edit',
  ],
  [
    'one visit',
    { address: { label: 'other' }, slotDetails: [at('2030-01-05T03:30:00')] },
    'From EditCollectionToday | Jan 05, 2030 | 09:00 AMEdit',
  ],
  [
    'three visits',
    {
      address: HOME,
      slotDetails: ['2030-01-05T18:29:00', '2030-01-05T18:30:00', '2030-01-07T03:30:00'].map(at),
    },
    'From homeIndiranagarEdit1stCollectionToday | Jan 05, 2030 | 11:59 PM' +
      '2ndCollectionTomorrow | Jan 06, 2030 | 12:00 AM3rdCollectionMonday | Jan 07, 2030 | 09:00 AMEdit',
  ],
])('%s', async (_name, given, text) => {
  await show(given)
  expect(screen.root).toHaveTextContent(`Sample Collection${text}`)
})

test('a visit opens its details, and both choices can be changed', async () => {
  await show({ address: HOME, slotDetails: [at('2030-01-05T03:30:00'), at('2030-01-06T03:30:00')] })
  await fireEventAsync.press(screen.getByLabelText('2nd Collection'))
  expect(showCollectionDetails.mock.calls).toEqual([[2]])

  await fireEventAsync.press(screen.getByLabelText('Edit address'))
  expect(screen.getByText('Where shall we collect your sample?')).toBeVisible()
  expect(broadcast(EventNames.editAddressDetailsClicked)).toEqual([{}])

  await fireEventAsync.press(screen.getByLabelText('Edit slots'))
  expect(openRoutes()?.at(-1)?.name).toBe('SelectSlots')
  expect(broadcast(EventNames.editSlotDetailsClicked)).toEqual([{}])
})
