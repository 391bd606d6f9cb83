import { newestAnswer, noteChange } from '@/core/http/newestAnswer'

test('an answer that was overtaken gives way to the newer one, once', async () => {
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

test('a newer request that fails takes nothing from an older one', async () => {
  const answers = [Promise.resolve('old'), Promise.reject(new Error('No.'))]
  const ask = newestAnswer(() => answers.shift()!)
  const [first, second] = [ask(), ask()]
  await expect(second).rejects.toThrow('No.')
  expect(await first).toBe('old')
})

test('an answer from before a change gives way to one from after it, or is asked for again', async () => {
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

  noteChange()
  answers[2]?.('old by now')
  await new Promise(setImmediate)
  answers[3]?.('newest')
  expect(await third).toBe('newest')
})
