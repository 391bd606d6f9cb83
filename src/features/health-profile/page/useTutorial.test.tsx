import { act } from '@testing-library/react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useTutorial } from '@/features/health-profile/page/useTutorial'
import { slowStore } from '@/platform/storage/slowStore'
import { showScreen } from '@/testing/showScreen'

const FLAG = 'HAS_SHOWN_HEALTH_PROFILE_TUTORIAL'

beforeEach(async () => {
  jest.useFakeTimers()
  await slowStore.clear()
})
afterEach(() => jest.useRealTimers())

const drawn: ReturnType<typeof useTutorial>[] = []
const tutorial = () => drawn.at(-1)!

function Page({ isButtonShown }: { isButtonShown: boolean }) {
  drawn.push(useTutorial(isButtonShown))
  return null
}

const show = (isButtonShown = true) =>
  showScreen(<Page isButtonShown={isButtonShown} />, { name: 'HealthProfilePage', leadsTo: ['Profile'] })

/** Loads the values, as the page does when it opens and at every return to it. */
async function load() {
  tutorial().planTutorial()
  await act(() => jest.advanceTimersByTimeAsync(1_000))
}
const wait = () => act(() => jest.advanceTimersByTimeAsync(3_000))
const isUsedUp = async () => (await slowStore.getText(FLAG)) === 'true'

test('the tutorial waits for a visit that lasts, and is then over for good', async () => {
  const first = await show()
  await load()
  await first.unmountAsync()
  await wait()
  expect(await isUsedUp()).toBe(false)

  await show()
  await load()
  await act(async () => navigationRef.navigate('Profile'))
  await wait()
  expect([tutorial().isTutorialVisible, await isUsedUp()]).toEqual([false, false])

  await act(async () => navigationRef.goBack())
  await load()
  await wait()
  expect([tutorial().isTutorialVisible, await isUsedUp()]).toEqual([true, true])

  await act(async () => tutorial().closeTutorial())
  await load()
  await wait()
  expect(tutorial().isTutorialVisible).toBe(false)
})

test('without its button in sight the tutorial isn’t used up', async () => {
  await show(false)
  await load()
  await wait()
  expect([tutorial().isTutorialVisible, await isUsedUp()]).toEqual([false, false])
})
