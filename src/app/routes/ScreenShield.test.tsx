import type { ReactNode } from 'react'

// These tests use the phones' own renderer, since it decides which view gets a touch.

const RENDERER = 'react-native/Libraries/Renderer/implementations/ReactFabric-dev'
const VIEW_KINDS = 'react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry'

let mockScreen = ''
jest.mock('@/core/navigation/useRootRouteName', () => ({
  useCurrentScreenKey: () => mockScreen,
  currentScreenKey: () => mockScreen,
}))
jest.mock('react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactFabricPublicInstance', () => ({
  createPublicRootInstance: () => ({}),
  createPublicInstance: () => ({ measure() {} }),
}))

const inBothPhases = (event: string) => ({
  phasedRegistrationNames: { bubbled: event, captured: `${event}Capture` },
})

/** Plays the phone's part below the renderer. It makes no views, but it sends touches. */
function startPhone() {
  let send = (_view: unknown, _event: string, _touch: object) => {}
  const views: unknown[] = []
  const takers: unknown[] = []
  const idle = ['cloneNodeWithNewProps', 'createChildSet', 'appendChild', 'appendChildToSet', 'completeRoot']
  const nativeFabricUIManager = {
    ...Object.fromEntries(idle.map(name => [name, () => ({})])),
    registerEventHandler: (listener: typeof send) => (send = listener),
    createNode: (_tag: number, _kind: string, _root: number, _props: object, view: unknown) =>
      views.push(view),
    setIsJSResponder: (view: unknown, isTaking: boolean) => isTaking && takers.push(view),
  }
  jest.resetModules()
  Object.assign(globalThis, { nativeFabricUIManager })
  jest.requireActual(VIEW_KINDS).register('View', () => ({
    uiViewClassName: 'View',
    validAttributes: {},
    bubblingEventTypes: {
      topTouchStart: inBothPhases('onTouchStart'),
      topTouchEnd: inBothPhases('onTouchEnd'),
    },
  }))
  const { render } = jest.requireActual(RENDERER)

  function tap(pageX: number) {
    const touch = { identifier: 1, pageX, pageY: 300, timestamp: 0 }
    // The innermost view is made first.
    send(views[0], 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
    send(views[0], 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
  }
  return { draw: (content: ReactNode) => render(content, 1), tap, takers }
}

test('where the finger opened a screen, its next tap does nothing for a moment, and leaves lists free to scroll', async () => {
  jest.useFakeTimers()
  const { draw, tap, takers } = startPhone()
  const { Pressable } = await import('react-native')
  const { ScreenShield } = await import('@/app/routes/ScreenShield')
  const onPress = jest.fn()
  function show(screen: string) {
    mockScreen = screen
    draw(
      <ScreenShield>
        <Pressable onPress={onPress} />
      </ScreenShield>,
    )
    jest.advanceTimersByTime(100)
  }

  show('Home')
  jest.advanceTimersByTime(300)
  tap(50)
  tap(50)
  expect(onPress).toHaveBeenCalledTimes(2)

  show('Profile')
  takers.length = 0
  tap(60)
  expect(onPress).toHaveBeenCalledTimes(2)
  expect(takers).toEqual([])
  tap(200)
  expect(onPress).toHaveBeenCalledTimes(3)

  show('Family')
  jest.advanceTimersByTime(300)
  tap(200)
  expect(onPress).toHaveBeenCalledTimes(4)

  // A busy phone delivers both taps at once, before it has drawn the screen that the first tap opened.
  jest.advanceTimersByTime(300)
  onPress.mockImplementation(() => (mockScreen = 'Member'))
  tap(200)
  tap(200)
  tap(50)
  expect(onPress).toHaveBeenCalledTimes(5)
})
