import { act, fireEventAsync, screen, within } from '@testing-library/react-native'
import { useState, useSyncExternalStore } from 'react'
import { EventNames } from '@/analytics/eventNames'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { useShownToast } from '@/core/messages/toast'
import { createObservable } from '@/core/observable'
import { MainCard } from '@/features/health-profile/parameter-card/MainCard'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')

const DETAILS = 'HealthProfileInvestigationDetailScreen'

let parameters = 0
/** A freshly fetched parameter that no other test has used. */
const aParameter = (entry: Partial<InvestigationEntry> = {}, id = ++parameters): InvestigationEntry => ({
  master_investigation_detail: {
    investigation_id: id,
    investigation_method_mapping_id: id + 1000,
    investigation_name: `Parameter ${id}`,
    method: 'Photometry',
    profile_name: 'Kidney Profile',
    unit: 'mg/dL',
    reference_range: { reference_label: 'range', normal_range: { min_value: '0.6', max_value: '1.2' } },
  },
  investigation_data_points: [
    { id: 2, investigation_value: '1.4', reported_at: '2024-11-06T20:00:00', is_abnormal: true },
    {
      id: 1,
      investigation_value: '0.9',
      reported_at: '2024-01-02T03:00:00',
      medical_remarks_text: 'All is well.',
    },
  ],
  sectionTitle: 'Diabetes',
  ...entry,
})
const fetchedAgain = (item: InvestigationEntry, changes: Partial<InvestigationEntry> = {}) => ({
  ...item,
  investigation_data_points: [...item.investigation_data_points!],
  ...changes,
})

type Shown = { items: InvestigationEntry[]; isVisualizing?: boolean; customerRelationId?: RecordId }
const shown = createObservable<Shown>({ items: [] })
const setSelectedCard = jest.fn()
const fetchDataAfterBookMark = jest.fn()
const expand = jest.fn()

/** Rows that show other parameters when the list changes, like the rows of the real list. */
function Cards() {
  const {
    items,
    isVisualizing = false,
    customerRelationId = 7,
  } = useSyncExternalStore(shown.subscribe, shown.current)
  const [selectedId, setSelectedId] = useState<RecordId>('')
  return (
    <>
      {items.map((item, row) => (
        <MainCard
          key={row}
          item={item}
          customerRelationId={customerRelationId}
          isVisualizing={isVisualizing}
          showVisualize={false}
          selectedIdForCards={selectedId}
          setSelectedIdForCards={setSelectedId}
          setSelectedCard={setSelectedCard}
          fetchDataAfterBookMark={fetchDataAfterBookMark}
          innvestigationCardRef={{ current: { expand } as never }}
        />
      ))}
      <Text>{useShownToast()?.text1}</Text>
    </>
  )
}

const list = (...items: InvestigationEntry[]) => act(async () => shown.set({ items }))
async function show(setting: Shown) {
  shown.set(setting)
  await showScreen(<Cards />, { name: 'HealthProfilePage', leadsTo: [DETAILS] })
}

beforeEach(jest.clearAllMocks)

const card = (row = 0) => within(screen.getAllByTestId('parameter')[row]!)
const press = (name: string | RegExp, row = 0) =>
  fireEventAsync.press(card(row).getByRole('button', { name: saying(name) }))
const bookmark = () => card().getByRole('checkbox', { name: /^Bookmark ./ })

async function openTrend() {
  await press(/^Trend of ./)
  // The trend's code has loaded now.
  await card().findByRole('radio', { name: '07 Nov 2024: 1.4' })
}

/** The server's answers wait until the test sends them. */
function heldAnswers() {
  const held: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise(resolve => held.push(resolve)))
  return { sent, answer: (index: number, status: number) => act(async () => held[index]!([status, {}])) }
}

test('a press on an older value shows that value, until the values are fetched again', async () => {
  const item = aParameter()
  await show({ items: [item] })
  expect(card().getByText(/^1\.4 mg\/dL/)).toBeOnTheScreen()
  expect(card().getByText('Nov 07, 2024')).toBeOnTheScreen()
  expect(card().queryByRole('button', { name: /^Remarks/ })).toBeNull()

  await openTrend()
  expect(card().getByRole('radio', { name: '07 Nov 2024: 1.4' })).toBeChecked()
  await fireEventAsync.press(card().getByRole('radio', { name: '02 Jan 2024: 0.9' }))
  expect(card().getByRole('radio', { name: '02 Jan 2024: 0.9' })).toBeChecked()
  expect(card().getByText(/^0\.9 mg\/dL/)).toBeOnTheScreen()
  expect(card().getByText('Jan 02, 2024')).toBeOnTheScreen()
  await press(/^Remarks on ./)
  expect(card().getByText('All is well.')).toBeOnTheScreen()

  await list(fetchedAgain(item))
  expect(card().getByText(/^1\.4 mg\/dL/)).toBeOnTheScreen()
  expect(card().queryByText('All is well.')).toBeNull()
})

test('the customer’s changes to a parameter stay with it when the list reuses its row', async () => {
  const [first, second] = [aParameter(), aParameter()]
  await show({ items: [first], isVisualizing: true })
  await fireEventAsync.press(bookmark())
  await openTrend()
  await fireEventAsync.press(card().getByRole('radio', { name: '02 Jan 2024: 0.9' }))

  const isUntouched = () => {
    expect(bookmark()).not.toBeChecked()
    expect(card().getByText(/^1\.4 mg\/dL/)).toBeOnTheScreen()
  }
  await act(async () => shown.set({ items: [second], isVisualizing: true }))
  isUntouched()
  await act(async () => shown.set({ items: [first], isVisualizing: true, customerRelationId: 8 }))
  isUntouched()
  await act(async () => shown.set({ items: [first] }))
  isUntouched()
  await act(async () => shown.set({ items: [first], isVisualizing: true }))
  expect(bookmark()).toBeChecked()
  expect(card().getByText(/^0\.9 mg\/dL/)).toBeOnTheScreen()
})

test('one parameter at a time is unfolded, in all of its sections', async () => {
  const [first, second] = [aParameter(), aParameter()]
  await show({ items: [first, { ...first, sectionTitle: 'Bookmarks' }, second] })
  const unfolded = () =>
    screen
      .getAllByRole('button', { name: /^Trend of ./ })
      .map(toggle => toggle.props.accessibilityState.expanded)
  await press(/^Trend of ./, 0)
  await press(/^Trend of ./, 1)
  expect(unfolded()).toEqual([true, true, false])
  await press(/^Trend of ./, 2)
  expect(unfolded()).toEqual([false, false, true])
  await press(/^Trend of ./, 0)
  expect(unfolded()).toEqual([true, false, false])
  await press(/^Trend of ./, 0)
  expect(unfolded()).toEqual([false, false, false])
  expect(broadcast(EventNames.trendIconClicked)).toHaveLength(4)
})

test('a bookmark shows at once, is sent once, and follows what is fetched after it', async () => {
  const { sent, answer } = heldAnswers()
  const item = aParameter()
  await show({ items: [item] })
  await fireEventAsync.press(bookmark())
  expect(bookmark()).toBeChecked()
  await fireEventAsync.press(bookmark())
  expect(sent).toHaveLength(1)
  expect(sent[0]!.address).toMatch(/bookmarks\/\?action=add&customer_relation_id=7$/)
  const id = item.master_investigation_detail.investigation_id
  expect(sent[0]!.body).toEqual({
    investigation_id: id,
    investigation_method_mapping_id: Number(id) + 1000,
    method: 'Photometry',
  })

  // This list was fetched before the bookmark was stored.
  await list(fetchedAgain(item))
  expect(bookmark()).toBeChecked()
  await answer(0, 200)
  expect(bookmark()).toBeChecked()
  expect(screen.getByText('Bookmark added')).toBeOnTheScreen()
  expect(fetchDataAfterBookMark).toHaveBeenCalledTimes(1)

  // In the meantime, the bookmark was removed elsewhere.
  await list(fetchedAgain(item, { is_bookmarked: false }))
  expect(bookmark()).not.toBeChecked()
  expect(broadcast(EventNames.parameterBookmarked)).toMatchObject([
    { investigationValue: '1.4', memberId: 7 },
  ])
})

test('a bookmark that is refused turns back', async () => {
  const { answer } = heldAnswers()
  await show({ items: [aParameter()] })
  await fireEventAsync.press(bookmark())
  await answer(0, 500)
  expect(bookmark()).not.toBeChecked()
  expect(bookmark()).toBeEnabled()
  expect(fetchDataAfterBookMark).not.toHaveBeenCalled()
})

test("the sample's bookmarks are never sent", async () => {
  const sent = pretendServer(() => [200, {}])
  await show({ items: [aParameter()], isVisualizing: true })
  await fireEventAsync.press(bookmark())
  expect(bookmark()).toBeChecked()
  expect(sent).toEqual([])
  expect(broadcast(EventNames.parameterBookmarked)).toMatchObject([{ isVisualizing: true }])
})

test('details and actions open for the parameter in its own profile', async () => {
  const item = aParameter()
  await show({ items: [item] })
  await press('More actions')
  expect(setSelectedCard).toHaveBeenCalledWith({ ...item, sectionTitle: 'Kidney Profile' })
  expect(expand).toHaveBeenCalled()
  await press(/^Parameter/)
  expect(openRoutes()?.at(-1)).toMatchObject({
    name: DETAILS,
    params: { item: { sectionTitle: 'Kidney Profile' }, customerRelationId: 7, isVisualizing: false },
  })
})
