/*
 * Tests when an existing order is offered and what accepting the offer does. The server is
 * pretended and the time of the last dismissal is written to storage directly, so
 * `findOrderToOffer` can be checked alone, and then through the sheet on a screen.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { REORDER_NUDGED_KEY } from '@/core/store/storageKeys'
import { EditOrderBottomSheet } from '@/features/member-details/sheets/EditOrderBottomSheet'
import { findOrderToOffer } from '@/features/member-details/sheets/existingOrder'
import { slowStore } from '@/platform/storage/slowStore'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'
import { openRoutes, showScreen } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

const DAY_MS = 86_400_000
/**
 * A completed order stands first and two confirmed ones follow, so getting `BLR2` proves both that
 * the status counts and that the first match wins.
 */
const ORDERS = [
  { id: 'BLR1', uuid: 'one', status: 'completed' },
  { id: 'BLR2', uuid: 'two', status: 'confirmed' },
  { id: 'BLR3', uuid: 'three', status: 'confirmed' },
]

beforeAll(loadSheets)
// Each test starts with these orders on the server and no stored dismissal. Without the removal,
// an answer from one test could silence the offer in the next.
beforeEach(async () => {
  freshStore()
  pretendServer(() => [200, { data: ORDERS }])
  await slowStore.remove(REORDER_NUDGED_KEY)
})
afterEach(() => jest.restoreAllMocks())

// The limit itself still counts as too soon: one more millisecond makes the difference.
test.each([
  ['exactly a day', DAY_MS, undefined],
  ['more than a day', DAY_MS + 1, 'BLR2'],
])('%s after a dismissal', async (_name, agoMs, offered) => {
  // The clock stands still, because a single millisecond passing before the check would turn
  // exactly a day into more than a day. Now is 864,000,000 here, so the first case stores
  // 777,600,000.
  jest.spyOn(Date, 'now').mockReturnValue(10 * DAY_MS)
  await slowStore.setText(REORDER_NUDGED_KEY, String(Date.now() - agoMs))
  expect((await findOrderToOffer())?.id).toBe(offered)
})

test('nothing is offered when the orders can’t be had', async () => {
  pretendServer(() => [500])
  expect(await findOrderToOffer()).toBeUndefined()
})

test('editing opens the first confirmed order, and counts as an answer', async () => {
  await showScreen(<EditOrderBottomSheet />, { name: 'MemberDetails', leadsTo: ['TrackingPageWebView'] })
  await fireEventAsync.press(await screen.findByText('Yes, edit existing order'))
  expect(openRoutes()?.at(-1)).toEqual({ name: 'TrackingPageWebView', params: { id: 'BLR2', token: 'two' } })
  // The order is still confirmed on the server, so only the remembered answer can be what stops a
  // second offer.
  await act(async () => expect(await findOrderToOffer()).toBeUndefined())
})
