import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { useSyncExternalStore } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { ORDER_STATUSES, type OrderPatient, type OrderRecord } from '@/core/api/orderRecords'
import { createObservable } from '@/core/observable'
import { StatusArea, type StatusAreaProps } from '@/features/order-tracking/status/StatusArea'
import { links } from '@/platform/device/other-apps/links'
import { openRoutes, showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/mixpanelEvents')

const MINUTE_MS = 60_000

const anOrder = (fields: Partial<OrderRecord>): OrderRecord => ({
  id: 'MUM1',
  customer_details: {},
  ...fields,
})

const shown = createObservable(anOrder({}))
const reload = (order: OrderRecord) => act(() => shown.set(order))

function Tracker(props: Partial<StatusAreaProps>) {
  return (
    <StatusArea
      order={useSyncExternalStore(shown.subscribe, shown.current)}
      showReportTat
      isExpanded={false}
      toggleExpanded={jest.fn()}
      id="MUM1"
      openReschedulePicker={jest.fn()}
      openRetentionPicker={jest.fn()}
      goToHealthRecords={jest.fn()}
      fetchTervoRating={async () => undefined}
      {...props}
    />
  )
}

function track(order: OrderRecord, props?: Partial<StatusAreaProps>) {
  shown.set(order)
  return renderAsync(<Tracker {...props} />)
}

beforeEach(() => {
  jest.clearAllMocks()
  jest.useFakeTimers()
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test.each(ORDER_STATUSES)('an order that says little but %s breaks nothing', async status => {
  for (const isExpanded of [true, false])
    for (const showReportTat of [true, false]) {
      const order = anOrder({ status, patient_information: [{}] })
      const { unmountAsync } = await track(order, { isExpanded, showReportTat })
      await unmountAsync()
    }
})

test('an unpaid order counts down from what the latest answer says, and to 0', async () => {
  const queued = (order_expiry?: number) =>
    anOrder({ status: 'queued', auto_cancellation_details: { order_expiry } })
  await track({ ...queued(100), status: 'scheduling' })
  pass(10_000)
  reload(queued())
  expect(screen.getByText('01:30 mins')).toBeVisible()
  pass(10_000)
  expect(screen.getByText('01:20 mins')).toBeVisible()
  reload(queued(2))
  expect(screen.getByText('00:02 mins')).toBeVisible()
  pass(5_000)
  expect(screen.getByText('00:00 mins')).toBeVisible()
  expect(jest.getTimerCount()).toBe(0)
})

const scheduled = (minutesAhead: number) =>
  anOrder({
    status: 'confirmed',
    collection_time: [
      { confirmed_collection_time: new Date(Date.now() + minutesAhead * MINUTE_MS).toISOString() },
    ],
  })

test('a collection can be moved until 45 minutes before it', async () => {
  const order = scheduled(46)
  await track(order)
  expect(screen.getByText('Reschedule')).toBeVisible()
  pass(MINUTE_MS)
  reload({ ...order })
  expect(screen.queryByText('Reschedule')).toBeNull()
  expect(screen.queryByText('Cancel order')).toBeNull()
})

test.each([
  ['the card alone', false, ['Clicked on cancel order', 'Clicked on reschedule order']],
  ['the whole road', true, []],
])('the pickers open from %s', async (_name, isExpanded, events) => {
  const pickers = { openRetentionPicker: jest.fn(), openReschedulePicker: jest.fn() }
  await track(scheduled(60), { isExpanded, ...pickers })
  await fireEventAsync.press(screen.getByText('Cancel order'))
  await fireEventAsync.press(screen.getByText('Reschedule'))
  pass(100)
  expect(pickers.openRetentionPicker).toHaveBeenCalledTimes(1)
  expect(pickers.openReschedulePicker).toHaveBeenCalledTimes(1)
  expect(jest.mocked(MixpanelInstanceEvent).mock.calls).toEqual(events.map(name => [name, {}]))
})

test.each([
  ['where the order says', 'https://rate/order', ['https://rate/order']],
  ['where the company says when it is asked', undefined, ['https://rate/asked']],
])('the visit is rated %s', async (_name, tervoFeedbackLink, opened) => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const order = anOrder({ status: 'delivering_sample_to_lab', tervoDetails: { tervoFeedbackLink } })
  await track(order, { fetchTervoRating: async () => 'https://rate/asked' })
  await fireEventAsync.press(screen.getByText('Rate your experience'))
  expect(open.mock.calls).toEqual([opened])
})

test('a reload keeps open rows open, and each patient’s report has a name of its own', async () => {
  jest.useRealTimers()
  const patient = (id: number, patientName: string, is_report_ready: boolean): OrderPatient => ({
    id,
    patientId: id * 10,
    patientName,
    reportURL: `https://report/${id}`,
    tests: { tests: [{ name: `Test of ${patientName}`, is_report_ready }] },
  })
  const order = (isReady: boolean) =>
    anOrder({
      status: 'partial_reports_ready',
      paymentMetadata: [{ paymentStatus: 'paid' }],
      patient_information: [patient(1, 'Asha', isReady), patient(2, 'Ravi', isReady)],
    })
  shown.set(order(false))
  await showScreen(<Tracker />, { name: 'OrderTracker', leadsTo: ['RecordView'] })
  await fireEventAsync.press(screen.getByText('Ravi'))
  expect(screen.queryByText('View available reports')).toBeNull()

  reload(order(true))
  expect(screen.queryByText('Test of Asha')).toBeNull()
  await fireEventAsync.press(screen.getByText('View available reports'))
  expect(openRoutes()?.at(-1)).toMatchObject({
    name: 'RecordView',
    params: {
      record: {
        report_url: 'https://report/2',
        name: 'Ravi_2_20_report.pdf',
        type: 'reports',
        hideEdit: true,
      },
      onEditSuccessScreen: 'HealthRecords',
    },
  })
})
