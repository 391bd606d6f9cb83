/*
 * Checks what `BaseImage` shows while a picture loads, after it has loaded or failed, and when the
 * connection returns. Loading is played by firing the native view's events, and the connection by
 * a fake network module whose listeners the tests call themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { BaseImage, type BaseImageProps } from '@/ui/basics/BaseImage'

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockListeners = new Set<(isConnected: boolean) => void>()
jest.mock('@/platform/device/network', () => ({
  network: {
    isConnected: () => true,
    onChange(listener: (isConnected: boolean) => void) {
      mockListeners.add(listener)
      // A phone also reports its state at once.
      listener(true)
      return () => mockListeners.delete(listener)
    },
  },
}))
const tell = (isConnected: boolean) =>
  act(async () => mockListeners.forEach(listener => listener(isConnected)))

const placeholder = <Text>Placeholder</Text>
const fallback = <Text>Fallback</Text>
const picture = (uri: string | null, props?: BaseImageProps) => <BaseImage source={{ uri }} {...props} />

/**
 * Finds the native element, whose type is a string. The components around it are functions, and
 * their source text could match the pattern too. The result is `undefined` when no picture is
 * drawn.
 */
const nativeView = () =>
  screen.UNSAFE_root.findAll(({ type }) => /ExpoImage/.test(String(type)) && typeof type === 'string')[0]
const report = (event: 'load' | 'error') => fireEvent(nativeView()!, event, { nativeEvent: {} })
/**
 * `queryByText` throws on several matches, so this also proves that placeholder and fallback don't
 * stand there together.
 */
const shown = () => screen.queryByText(/./)?.props.children

test.each([
  ['loads', { placeholder, fallback }, 'load', undefined],
  ['fails', { placeholder, fallback }, 'error', 'Fallback'],
  ['fails and has no other fallback', { placeholder }, 'error', 'Placeholder'],
] as const)('the placeholder stands until the picture %s', (_name, props, event, then) => {
  render(picture('https://media/a.svg', props))
  expect(shown()).toBe('Placeholder')
  report(event)
  expect(shown()).toBe(then)
})

test.each(['', null])('a picture whose address is %p has failed', uri => {
  render(picture(uri, { fallback }))
  expect([shown(), nativeView()]).toEqual(['Fallback', undefined])
})

// Each `picture` call makes a new source object, so it is the address that must be compared. The
// first address is tried again at the end, since only the current file's failure is remembered.
test('a failure lasts while the source does; a reused row tries each picture anew', () => {
  render(picture('https://media/a.svg', { fallback }))
  report('error')
  screen.rerender(picture('https://media/a.svg', { fallback }))
  expect([shown(), nativeView()]).toEqual(['Fallback', undefined])

  for (const uri of ['https://media/b.svg', 'https://media/a.svg']) {
    screen.rerender(picture(uri, { fallback }))
    expect(shown()).toBeUndefined()
    expect(nativeView()?.props).toMatchObject({ source: [{ uri }], recyclingKey: uri })
  }
})

test.each([
  ['before', ['error', 'return']],
  ['after', ['return', 'error']],
])('a picture that failed %s the connection came back begins anew, once', async (_name, events) => {
  await tell(false)
  render(picture('https://media/a.svg', { fallback }))
  const failed = nativeView()
  // If the error comes first, the return starts a new attempt. If the return comes first, the
  // picture is still loading and goes on; the error then finds a return that its attempt hasn't
  // used, and a new one starts at once.
  for (const event of events) {
    if (event === 'error') report('error')
    else await tell(true)
  }
  expect([shown(), nativeView()]).toEqual([undefined, expect.anything()])
  // The old view would not load the file again.
  expect(nativeView()).not.toBe(failed)
  // The new attempt has used up that return. The connection is up already, so another `true` is no
  // return, and the second failure stays.
  report('error')
  await tell(true)
  expect([shown(), nativeView()]).toEqual(['Fallback', undefined])
})
