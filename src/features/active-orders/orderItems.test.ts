import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { asActiveOrder, type ActiveOrder } from '@/core/api/customerRecords'
import { buttonRowWidth } from '@/features/active-orders/cards/cardLayout'
import { activeOrderItems, getCityCode } from '@/features/active-orders/orderItems'
import { withBoldTexts } from '@/ui/text/withBoldTexts'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/analytics/mixpanelEvents', () => ({
  ...jest.requireActual('@/analytics/mixpanelEvents'),
  MixpanelInstanceEvent: jest.fn(),
}))

const PATIENT = { id: 71018341, is_kez_report: true }

const anOrder = (order: object) =>
  asActiveOrder({ id: 'HYD7101834', uuid: 'token', patient_information: [PATIENT], ...order }) as ActiveOrder

const navigate = jest.fn()
const itemsOf = (...orders: object[]) => activeOrderItems(orders.map(anOrder), { navigate })
const itemOf = (order: object) => itemsOf(order)[0]!

test('orders keep their sequence, and those in an unknown status have no card', () => {
  const statuses = ['completed', 'cancelled', 'constructor', 'queued', 'scheduling', 'initiated']
  const orders = statuses.map((status, index) => ({ id: `BLR${index}`, status }))
  expect(itemsOf(...orders).map(item => item.requestId)).toEqual(['BLR0', 'BLR3', 'BLR5'])
})

test.each([
  [
    'the next day in India',
    [{ confirmed_collection_time: '2024-03-05T20:45:00Z' }],
    'Wed, 06 Mar | 02:15 AM',
  ],
  ['without a zone', [{ confirmed_collection_time: '2024-03-05T02:00:00' }], 'Tue, 05 Mar | 07:30 AM'],
  ['that nobody can read', [{ confirmed_collection_time: 'soon' }], ''],
  ['that is blank', [{ confirmed_collection_time: ' ' }], ''],
  ['that is still to be confirmed', [{}], ''],
  ['that is missing', undefined, ''],
])('a collection time %s', (_, collection_time, bold) => {
  for (const status of ['confirmed', 'collection_in_process']) {
    const { description, descriptionBoldText } = itemOf({ status, collection_time })
    const sentence = withBoldTexts(description, descriptionBoldText).map(({ text }) => text)
    expect(sentence.join('')).toBe(`We will reach your doorstep by ${bold}`)
  }
})

test.each([
  ['one patient who has one', { status: 'completed' }, 'reportsReadyWithKez'],
  ['one patient without', { status: 'completed', patient_information: [{ id: 1 }] }, 'reportsReady'],
  ['two who have one', { status: 'completed', patient_information: [PATIENT, PATIENT] }, 'reportsReady'],
  ['nobody', { status: 'completed', patient_information: [] }, 'reportsReady'],
  ['some reports still to come', { status: 'partial_reports_ready' }, 'partialReportsAvailable'],
])('the interactive report is offered to an order with %s: %#', (_, order, card) => {
  expect(itemOf(order).status).toBe(card)
})

describe('a tap', () => {
  /** The calls that a press led to, in order. */
  const done: unknown[][] = []
  const note = (name: string) => (about: unknown, more?: unknown) => void done.push([name, about, more])
  const order = { requestId: 'HYD7101834', orderId: 71018341 }

  beforeEach(() => {
    done.length = 0
    navigate.mockImplementation(note('open'))
    jest.mocked(MixpanelInstanceEvent).mockImplementation(note('tell'))
    jest
      .mocked(EventBroadcaster)
      .mockImplementation(({ eventNameObject }) => note('tell all')(eventNameObject))
  })

  test.each([
    ['initiated', 'Order Placed', 'Order Details'],
    ['sample_received_in_lab', 'Payment Initiated', 'Order Details'],
    ['partial_reports_ready_payment_not_completed', 'Partial Reports Ready', 'View Reports'],
    ['reports_ready_payment_not_completed', 'Reports Ready!', 'Pay Now'],
  ])('on an order that is %s is told, and leads to its page', (status, reported, CTAName) => {
    itemOf({ status }).onPress()
    expect(done).toEqual([
      ['tell', 'Home page - active order banner', { status: reported, CTAName, ...order }],
      ['open', 'TrackingPageWebView', { id: 'HYD7101834', token: 'token' }],
    ])
  })

  test('on an unpaid order is told to every service first', () => {
    itemOf({ status: 'queued' }).onPress()
    expect(done.map(([what, about]) => [what, about])).toEqual([
      ['tell all', EventNames.queuedStateOrderCardClicked],
      ['tell', 'Home page - active order banner'],
      ['open', 'TrackingPageWebView'],
    ])
  })

  test('on a completed order says on its page where it came from', () => {
    itemOf({ status: 'completed' }).onPress()
    const pressed = { CTAName: 'View Details', ...order }
    expect(done).toEqual([
      ['tell', 'Home page - active order banner', { status: 'Reports Ready!', ...pressed }],
      ['open', 'TrackingPageWebView', { id: 'HYD7101834', token: 'token', ...pressed }],
    ])
  })

  test('on the interactive report opens it before anything is told', () => {
    itemOf({ status: 'completed' }).onNewReportsPress?.()
    expect(done).toEqual([
      ['open', 'KezReportWebView', { order: 71018341, city: 'HYD' }],
      [
        'tell',
        'Home page - active order banner',
        { status: 'Reports Ready!', CTAName: 'View Kez Reports', ...order },
      ],
    ])
  })
})

test.each([
  ['HYD7290110', 'HYD'],
  ['hyd7290110', 'hyd'],
  ['7290110', 'BLR'],
  ['HY7290110', 'BLR'],
  ['HY', 'BLR'],
  [7290110, 'BLR'],
  [undefined, 'BLR'],
])('the city of order %p is %s', (requestId, city) => {
  expect(getCityCode(requestId)).toBe(city)
})

test('a button of more than 15 letters has the whole row', () => {
  expect([buttonRowWidth('View my reports'), buttonRowWidth('View our reports')]).toEqual(['80%', '100%'])
})
