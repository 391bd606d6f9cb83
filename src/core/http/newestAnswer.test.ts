/*
 * Settles requests in a chosen order to show which answer each caller gets. Most tests collect the
 * resolve functions, so `answers[n]` ends the request that was sent as number n, counted from 0.
 */
import { newestAnswer, noteChange } from '@/core/http/newestAnswer'

test('if a newer answer has come first, the older request gets it, too', async () => {
  const answers: ((answer: string) => void)[] = []
  const ask = newestAnswer(() => new Promise<string>(answer => answers.push(answer)))
  const [first, second] = [ask(), ask()]
  answers[1]?.('new')
  expect(await second).toBe('new')
  answers[0]?.('old')
  expect(await first).toBe('new')

  const third = ask()
  answers[2]?.('newest')
  expect(await third).toBe('newest')
})

test('if a newer request fails, the older one keeps its answer', async () => {
  const answers = [Promise.resolve('old'), Promise.reject(new Error('No.'))]
  const ask = newestAnswer(() => answers.shift()!)
  const [first, second] = [ask(), ask()]
  // The failed request never becomes the newest answer, so the older one finds nothing newer and
  // returns its own.
  await expect(second).rejects.toThrow('No.')
  expect(await first).toBe('old')
})

test('an answer from before a change is replaced by a newer one, or by another request', async () => {
  const answers: ((answer: string) => void)[] = []
  const ask = newestAnswer(() => new Promise<string>(answer => answers.push(answer)))
  const first = ask()
  noteChange()
  const [second, third] = [ask(), ask()]
  answers[1]?.('new')
  expect(await second).toBe('new')
  answers[0]?.('old')
  await new Promise(setImmediate)
  expect(answers).toHaveLength(3)
  expect(await first).toBe('new')

  // The third request was sent at the former count of changes. Its answer no longer matches, so it
  // asks again, and that request is `answers[3]`.
  noteChange()
  answers[2]?.('old by now')
  await new Promise(setImmediate)
  answers[3]?.('newest')
  expect(await third).toBe('newest')
})
