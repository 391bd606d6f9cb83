import { realtimeDatabase } from './realtimeDatabase'

const mockCalls: unknown[][] = []
const mockLibrary = {
  getDatabase: () => 'database',
  setPersistenceEnabled: (...given: unknown[]) => mockCalls.push(['keepCopy', ...given]),
  ref: (_database: unknown, path: string) => path,
  get: async (path: string) => {
    mockCalls.push(['get', path])
    return { exists: () => true, val: () => 'queued' }
  },
}
jest.mock('./firebase', () => ({ withDatabase: (work: (library: object) => unknown) => work(mockLibrary) }))

test('the phone keeps no copy of a live order, also where an earlier version asked for one', async () => {
  expect(await realtimeDatabase.read('/orders/token')).toEqual({ exists: true, value: 'queued' })
  expect(mockCalls).toEqual([
    ['keepCopy', 'database', false],
    ['get', '/orders/token'],
  ])
})
