import { render, screen } from '@testing-library/react-native'
import { SplashLoader } from '@/ui/loading/SplashLoader'

const CYCLE_MS = 1_335

jest.mock('@/platform/views/motion/animationPlayer', () => ({ AnimationPlayer: () => null }))
jest.useFakeTimers()

test('if the dots never report their end, the app opens soon after the configuration has come', () => {
  const setAppLoaded = jest.fn()
  render(<SplashLoader setAppLoaded={setAppLoaded} remoteConfigLoaded={false} />)
  jest.advanceTimersByTime(60_000)
  screen.rerender(<SplashLoader setAppLoaded={setAppLoaded} remoteConfigLoaded />)
  jest.advanceTimersByTime(CYCLE_MS)
  expect(setAppLoaded).not.toHaveBeenCalled()

  jest.advanceTimersByTime(CYCLE_MS)
  expect(setAppLoaded).toHaveBeenCalledWith(true)
})
