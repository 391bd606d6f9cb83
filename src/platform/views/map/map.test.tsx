import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import NativeMap from 'react-native-maps'
import { givenSettings } from '@/platform/start/givenSettings'
import { MapView } from './map'
import type { MapHandle } from './map.types'

const region = (latitude: number) => ({
  latitude,
  longitude: 77,
  latitudeDelta: 0.003,
  longitudeDelta: 0.002,
})
const nativeMap = () => screen.getByTestId('native-map')

function showMap(key: string) {
  jest.useFakeTimers()
  givenSettings.MAP_KEY_IOS = key
  const ref = createRef<MapHandle>()
  const onGestureStart = jest.fn()
  const onRest = jest.fn()
  const moves = jest.spyOn(NativeMap.prototype, 'animateToRegion').mockClear()
  render(
    <MapView
      ref={ref}
      initialRegion={region(12)}
      onGestureStart={onGestureStart}
      onRegionChangeComplete={onRest}
    />,
  )
  return { ref, onGestureStart, onRest, moves }
}

test('without a key the provider’s map is left alone', () => {
  showMap('')
  expect(screen.queryByTestId('native-map')).toBeNull()
  expect(screen.getByText(/search for your address/)).toBeVisible()
})

test('if the map isn’t ready yet, only the last move is made, once it is ready', () => {
  const { ref, moves } = showMap('a key')
  ref.current?.animateToRegion(region(13))
  ref.current?.animateToRegion(region(14))
  expect(moves).not.toHaveBeenCalled()
  act(() => jest.runOnlyPendingTimers())
  fireEvent(nativeMap(), 'mapReady')
  expect(moves.mock.calls).toEqual([[region(14)]])
})

test('a gesture is reported once, and the app can’t move the map while the finger is down', () => {
  const { ref, moves, onGestureStart } = showMap('a key')
  act(() => jest.runOnlyPendingTimers())
  fireEvent(nativeMap(), 'regionChangeStart', region(12), { isGesture: false })
  expect(onGestureStart).not.toHaveBeenCalled()

  fireEvent(nativeMap(), 'touchStart')
  fireEvent(nativeMap(), 'regionChangeStart', region(12), { isGesture: true })
  fireEvent(nativeMap(), 'regionChangeStart', region(12), { isGesture: true })
  ref.current?.animateToRegion(region(13))
  fireEvent(nativeMap(), 'touchEnd')
  ref.current?.animateToRegion(region(14))
  expect(onGestureStart).toHaveBeenCalledTimes(1)
  expect(moves.mock.calls).toEqual([[region(14)]])
})

test('only a move of our own ends a gesture before the map rests', () => {
  const { ref, onGestureStart, onRest } = showMap('a key')
  act(() => jest.runOnlyPendingTimers())
  fireEvent(nativeMap(), 'regionChangeStart', region(12), { isGesture: true })
  ref.current?.animateToRegion(region(13))
  fireEvent(nativeMap(), 'regionChangeStart', region(12), { isGesture: true })
  expect(onGestureStart).toHaveBeenCalledTimes(2)

  fireEvent(nativeMap(), 'regionChangeComplete', region(14), { isGesture: false })
  expect(onRest).toHaveBeenCalledWith(region(14), { isGesture: true })
})
