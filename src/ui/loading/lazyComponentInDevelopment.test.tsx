import type * as TestingLibrary from '@testing-library/react-native'
import type { ComponentType, PropsWithChildren } from 'react'
import type * as LazyComponent from '@/ui/loading/lazyComponent'

type Refresh = {
  injectIntoGlobalHook(page: typeof globalThis): void
  register(component: unknown, name: string): void
  performReactRefresh(): void
}

// React looks for this tool only when it starts. So the tool comes first, in place of the one that Jest has switched
// off, and everything else is loaded after it.
const refresh = jest.requireActual<Refresh>('react-refresh/runtime')
Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: undefined })
refresh.injectIntoGlobalHook(globalThis)
jest.resetModules()
const { act, render } = jest.requireActual<typeof TestingLibrary>('@testing-library/react-native')
const { Text } = jest.requireActual<{ Text: ComponentType<PropsWithChildren> }>('react-native')
const { lazyComponent } = jest.requireActual<typeof LazyComponent>('@/ui/loading/lazyComponent')

/** Does what "npm run dev" does with a file that has changed. */
function runFile() {
  const Screen = lazyComponent(async () => Text)
  refresh.register(Screen, 'Screen')
  return Screen
}

test('a component still shows after its file has been run anew', async () => {
  const Screen = runFile()
  const page = render(<Screen>Page</Screen>)
  expect(await page.findByText('Page')).toBeVisible()

  runFile()
  await act(async () => refresh.performReactRefresh())
  expect(page.getByText('Page')).toBeVisible()
})
