/*
 * Runs `useTutorial` in a bare page and checks when the tutorial appears and when it is stored as
 * shown. The page's state lives in an observable outside React, so a test can change it while the
 * page is mounted. Fake timers stand in for the hook's delay of 2,500 ms: `load` uses up 1,000 of
 * them and `wait` adds 3,000.
 */
import { act } from '@testing-library/react-native'
import { useSyncExternalStore } from 'react'
import { navigationRef } from '@/core/navigation/navigationRef'
import { createObservable } from '@/core/observable'
import { useTutorial } from '@/features/health-profile/add-record/tutorial/useTutorial'
import { slowStore } from '@/platform/storage/slowStore'
import { showScreen } from '@/testing/showScreen'

const FLAG = 'HAS_SHOWN_HEALTH_PROFILE_TUTORIAL'

type PageState = Parameters<typeof useTutorial>[0]
const state = createObservable<PageState>({ isLoaded: false, isButtonShown: true })

beforeEach(async () => {
  jest.useFakeTimers()
  state.set({ isLoaded: false, isButtonShown: true })
  await slowStore.clear()
})
afterEach(() => jest.useRealTimers())

/**
 * Collects the hook's result at each render. It is not emptied between tests, so just the last
 * entry counts.
 */
const drawn: ReturnType<typeof useTutorial>[] = []
const tutorial = () => drawn.at(-1)!

function Page() {
  drawn.push(useTutorial(useSyncExternalStore(state.subscribe, state.current)))
  return null
}

const show = () => showScreen(<Page />, { name: 'HealthProfilePage', leadsTo: ['Profile'] })

const become = (change: Partial<PageState>) => act(async () => state.set({ ...state.current(), ...change }))
/** Loads the values, as the page does when it opens and each time when the customer returns to it. */
async function load() {
  // `isLoaded` has to turn false first, because the hook's timer starts again when the value
  // changes.
  await become({ isLoaded: false })
  await become({ isLoaded: true })
  await act(() => jest.advanceTimersByTimeAsync(1_000))
}
const wait = () => act(() => jest.advanceTimersByTimeAsync(3_000))
const isUsedUp = async () => (await slowStore.getText(FLAG)) === 'true'

test('the tutorial waits for a visit that lasts, and is then over for good', async () => {
  const first = await show()
  await load()
  // Leaving after 1,000 ms clears the timer, so the flag stays unset.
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

// Both changes come after 1,000 ms. A failed load clears the timer, while a hidden button lets it
// run out but keeps the tutorial invisible, so the flag isn't written.
test.each([
  ['without its button in sight', { isButtonShown: false }],
  ['over values that couldn’t be loaded after all', { isLoaded: false }],
])('%s the tutorial isn’t used up', async (_when, change) => {
  await show()
  await load()
  await become(change)
  await wait()
  expect([tutorial().isTutorialVisible, await isUsedUp()]).toEqual([false, false])
})
