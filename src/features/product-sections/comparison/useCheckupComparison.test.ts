/*
 * Drives useCheckupComparison with a server that holds back each answer until the test releases it
 * by request number. That lets the tests choose the order in which answers arrive, and read the
 * loading flag and the first plan's price between them.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

const plansAt = (consumerPrice: number) => ({
  result: { checkups: [{ id: 1, data: { id: 1, velzinPackageId: 1001, consumerPrice } }] },
})

function start(city: string) {
  const waiting: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise(resolve => waiting.push(resolve)))
  const { result, rerender } = renderHook(useCheckupComparison, { initialProps: city })
  // The short timer inside act lets pending promises and the renders they cause finish before
  // anything is read.
  const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 5)))
  return {
    sent,
    moveTo: rerender,
    shown: () => [result.current.isLoading, result.current.comparison?.checkups[0]?.data.consumerPrice],
    async answer(request: number, answer: Answer) {
      // The request must have reached the server first, or there is no resolver to call yet.
      await settle()
      waiting[request]?.(answer)
      await settle()
    },
  }
}

test('a new city drops the plans, and only the newest city’s answer counts', async () => {
  const { moveTo, answer, shown } = start('BLR')
  await answer(0, [200, plansAt(100)])
  expect(shown()).toEqual([false, 100])

  moveTo('MUM')
  expect(shown()).toEqual([true, undefined])
  moveTo('HYD')
  // Requests count from 0 in the order sent: BLR, MUM, HYD. MUM's late 200 must not replace 300.
  await answer(2, [200, plansAt(300)])
  await answer(1, [200, plansAt(200)])
  expect(shown()).toEqual([false, 300])
})

test('two cities that share a document ask for it once, without headers', async () => {
  const { moveTo, answer, sent } = start('FBD')
  moveTo('NOA')
  await answer(0, [200, plansAt(100)])
  expect(sent).toEqual([
    { method: 'GET', address: expect.stringMatching(/comparison\/\?city_code=NOA$/), headers: {} },
  ])
})

// The status isn't looked at: a 500 that holds plans still gives 100.
test.each<[string, Answer, number | undefined]>([
  ['no answer', undefined, undefined],
  ['a refusal', [404, { detail: 'Unknown city' }], undefined],
  ['a refusal that holds the plans', [500, plansAt(100)], 100],
])('%s ends the loading', async (_name, given, price) => {
  const { answer, shown } = start('BLR')
  await answer(0, given)
  expect(shown()).toEqual([false, price])
})
