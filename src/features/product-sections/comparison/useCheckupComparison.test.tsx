/*
 * Covers useCheckupComparison inside a navigation container: changes of city, failed answers and
 * the repeated requests after a failure. The first tests release held answers by request number,
 * while the last one takes its answers from a fixed queue and sets off retries through the network
 * listener and through navigation.
 */
import { NavigationContainer } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'
import { network } from '@/platform/device/network'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'

const plansAt = (consumerPrice: number) => ({
  result: { checkups: [{ id: 1, data: { id: 1, velzinPackageId: 1001, consumerPrice } }] },
})

function start(city: string) {
  const waiting: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise(resolve => waiting.push(resolve)))
  // The hook's retry listens for the focus of the screen through useNavigation, which throws when
  // there is no navigation around it.
  const { result, rerender } = renderHook(useCheckupComparison, {
    initialProps: city,
    wrapper: NavigationContainer,
  })
  const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 5)))
  return {
    sent,
    moveTo: rerender,
    shown: () => [result.current.isLoading, result.current.comparison?.checkups[0]?.data.consumerPrice],
    async answer(request: number, answer: Answer) {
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
  await answer(2, [200, plansAt(300)])
  await answer(1, [200, plansAt(200)])
  expect(shown()).toEqual([false, 300])
})

test('two cities that share a document ask for it once, without headers', async () => {
  const { moveTo, answer, sent } = start('FBD')
  // FBD and NOA both come down to the code NOA, so the move leaves the hook's key unchanged and no
  // second request goes out.
  moveTo('NOA')
  await answer(0, [200, plansAt(100)])
  expect(sent).toEqual([
    { method: 'GET', address: expect.stringMatching(/comparison\/\?city_code=NOA$/), headers: {} },
  ])
})

test.each<[string, Answer, number | undefined]>([
  ['no answer', undefined, undefined],
  ['a refusal', [404, { detail: 'Unknown city' }], undefined],
  ['a refusal that holds the plans', [500, plansAt(100)], 100],
])('%s ends the loading', async (_name, given, price) => {
  const { answer, shown } = start('BLR')
  await answer(0, given)
  expect(shown()).toEqual([false, price])
})

test('after a failure it asks quietly again: with the connection, and when the customer returns', async () => {
  // Holds the listener that the hook last subscribed, so the test can play the return of the
  // connection. Until then a call does nothing.
  let tell = (_isConnected: boolean) => {}
  jest.spyOn(network, 'onChange').mockImplementation(listener => {
    tell = listener
    return () => {}
  })
  const seen: unknown[] = []
  function Banner() {
    const { comparison, isLoading } = useCheckupComparison('BLR')
    // Each render leaves one entry: loading, the number of plans, or nothing when it ended without
    // them.
    seen.push(isLoading ? 'loading' : (comparison?.checkups.length ?? 'nothing'))
    return null
  }
  // One entry is used up by each request: no answer, then a refusal without plans, then the plans.
  const answers: Answer[] = [undefined, [500], [200, plansAt(100)]]
  const sent = pretendServer(() => answers.shift())
  const settle = (happen: () => void) =>
    act(async () => {
      happen()
      await new Promise(resolve => setTimeout(resolve, 5))
    })

  await showScreen(<Banner />, { name: 'Home', leadsTo: ['Profile'] })
  await settle(() => {})
  await settle(() => tell(true))
  // The connection caused the second request, which failed as well.
  expect([sent.length, seen.at(-1)]).toEqual([2, 'nothing'])

  // Leaving and coming back fires the focus event, which sends the third request.
  await settle(() => navigationRef.navigate('Profile'))
  await settle(() => navigationRef.goBack())
  // The set keeps each value once, in the order of first appearance.
  expect([...new Set(seen)]).toEqual(['loading', 'nothing', 1])

  // With the plans there, the hook has no failure to repeat, so the connection causes no fourth
  // request.
  await settle(() => tell(true))
  expect(sent).toHaveLength(3)
})
