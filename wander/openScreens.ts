import type { Page } from '@playwright/test'
import { type RouteName, RouteNames } from '../src/core/navigation/routeNames'

type Route = { name: string; params?: object; state?: { index?: number; routes: Route[] } }
type Navigation = {
  getParent(): Navigation | undefined
  getState(): Route['state']
  dispatch(action: object): void
}
type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { navigation?: Navigation; route?: Route } }

/**
 * Returns the name of the screen in front. If `open` is given, it first opens that screen, as a banner on Home would.
 * The page's address doesn't tell the app's screens, but React knows them. undefined: there are none yet.
 */
export async function screenInFront(page: Page, open?: { name: RouteName; params?: object }) {
  const names = await page.evaluate(openScreens, open)
  return names.findLast(name => (Object.values(RouteNames) as string[]).includes(name))
}

/** The names of the open screens, from the outermost to the one in front. Tabs inside a screen count, too. */
function openScreens(open?: object): string[] {
  const root = document.getElementById('root')
  const key = root && Object.keys(root).find(name => name.startsWith('__reactContainer'))
  const waiting = [key && (Reflect.get(root, key) as Fiber | undefined)]
  while (waiting.length > 0) {
    const fiber = waiting.pop()
    if (!fiber) continue
    let { navigation } = fiber.memoizedProps ?? {}
    if (!navigation?.getParent || !fiber.memoizedProps?.route) {
      waiting.push(fiber.sibling, fiber.child)
      continue
    }
    for (let parent = navigation.getParent(); parent; parent = parent.getParent()) navigation = parent
    if (open) navigation.dispatch({ type: 'NAVIGATE', payload: open })
    let state = navigation.getState()
    const names = []
    while (state) {
      const route: Route | undefined = state.routes[state.index ?? state.routes.length - 1]
      if (route) names.push(route.name)
      state = route?.state
    }
    return names
  }
  return []
}
