/*
 * Starts three overlapping requests and checks that only the last one started is heard, although
 * the older ones end after it, one with an answer and one with a failure.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useLoad } from '@/core/useLoad'

test('answers and failures of older requests are ignored', async () => {
  const ends: ((end: string | Promise<never>) => void)[] = []
  const hear = jest.fn()
  const { result } = renderHook(() => useLoad(false, () => new Promise<string>(end => ends.push(end)), hear))
  await act(async () => {
    for (let count = 0; count < 3; count++) void result.current.load()
    ends[2]!('newest')
    ends[1]!('old')
    // Resolving with a rejected promise makes the first request fail.
    ends[0]!(Promise.reject(new Error('No.')))
  })
  expect(hear.mock.calls).toEqual([['newest']])
  expect(result.current.missing).toBeUndefined()
})
