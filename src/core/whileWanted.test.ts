import { whileWanted } from '@/core/whileWanted'

test.each([
  ['an answer', () => Promise.resolve('found'), ['found']],
  ['a failure', () => Promise.reject(new Error('gone')), [new Error('gone')]],
])('%s is heard only until the effect ends', async (_name, ask, heard) => {
  const hear = jest.fn()
  whileWanted(ask(), hear, hear)
  const end = whileWanted(ask(), hear, hear)
  end()
  await new Promise(process.nextTick)
  expect(hear.mock.calls).toEqual([heard])
})
