import { getMaskedEmail } from '@/core/api/customerApi'
import { getOrderDetails } from '@/core/api/ordersApi'
import * as snackbar from '@/core/messages/snackbar'
import { createOrderFollower } from '@/features/order-tracking/tracker/followOrder'
import { realtimeDatabase } from '@/platform/outside/realtimeDatabase'

jest.mock('@/features/order-tracking/tracker/reportOrderVisit')
jest.mock('@/core/api/customerApi')
jest.mock('@/core/api/ordersApi')

const KEY = { id: 'BLR1', token: 'key' }
const customer_details = { customer_number: '9000000002' }

/** The requests for the order, to be answered in any order. Each answer's status is the number of its request. */
let requests: { answer(): void; fail(): void }[]
/** Tells the app that the company has changed the order, or has removed its value. */
let change: (value: { exists: boolean; value: unknown }) => void
const stopWatching = jest.fn()
const toast = jest.spyOn(snackbar, 'toastAlertMessage')

beforeEach(() => {
  jest.clearAllMocks()
  requests = []
  jest.mocked(getMaskedEmail).mockResolvedValue({ email: 'm•••@example.com' })
  jest.mocked(getOrderDetails).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const status = String(requests.length + 1)
        requests.push({
          answer: () => resolve({ data: { id: KEY.id, status, customer_details } }),
          fail: () => reject(new Error('no answer')),
        })
      }),
  )
  jest.spyOn(realtimeDatabase, 'watch').mockImplementation((_path, listener) => {
    change = listener
    return stopWatching
  })
})

const settle = () => new Promise(resolve => setTimeout(resolve))

test.each([
  ['in order', 'answer 1, answer 2', ['1', '2'], 0],
  ['the older last', 'answer 2, answer 1', ['2', '2'], 0],
  ['the older fails last', 'answer 2, fail 1', ['2', '2'], 0],
  ['the older fails while the newer is under way', 'fail 1, answer 2', [undefined, '2'], 0],
  ['the newer fails', 'answer 1, fail 2', ['1', 'failed'], 1],
  ['the newer fails first', 'fail 2, answer 1', ['failed', 'failed'], 1],
  ['both fail', 'fail 1, fail 2', [undefined, 'failed'], 1],
])('two loads end %s', async (_name, ends, expected, toasts) => {
  const { shown, follow } = createOrderFollower(KEY)
  follow()
  change({ exists: true, value: 1 })
  const seen = []
  for (const end of ends.split(', ')) {
    const [how, number] = end.split(' ') as ['answer' | 'fail', string]
    requests[Number(number) - 1]![how]()
    await settle()
    seen.push(shown.current().hasFailed ? 'failed' : shown.current().tracked?.order.status)
  }
  expect(seen).toEqual(expected)
  expect(toast).toHaveBeenCalledTimes(toasts)
})

test('the order comes back while it is loaded again after a failure; an empty value loads nothing', async () => {
  const { shown, follow } = createOrderFollower(KEY)
  follow()
  requests[0]!.answer()
  await settle()
  change({ exists: true, value: 1 })
  requests[1]!.fail()
  await settle()
  expect(shown.current().hasFailed).toBe(true)
  change({ exists: false, value: null })
  expect(requests).toHaveLength(2)
  change({ exists: true, value: 2 })
  expect(shown.current()).toMatchObject({ hasFailed: false, tracked: { order: { status: '1' } } })
})

test('loads that end after the customer has left show and report nothing', async () => {
  const { shown, follow } = createOrderFollower(KEY)
  const leave = follow()
  change({ exists: true, value: 1 })
  leave()
  expect(stopWatching).toHaveBeenCalledTimes(1)
  requests[0]!.answer()
  requests[1]!.fail()
  await settle()
  expect(shown.current()).toEqual({ hasFailed: false })
  expect(toast).not.toHaveBeenCalled()
})

test('an order that names no customer can’t be shown', async () => {
  jest.mocked(getOrderDetails).mockResolvedValue({ data: { id: KEY.id, customer_details: {} } })
  const { shown, follow } = createOrderFollower(KEY)
  follow()
  await settle()
  expect(shown.current()).toEqual({ hasFailed: true })
})
