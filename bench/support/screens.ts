import type { Page } from '@playwright/test'

type Navigation = { dispatch(action: object): void; getParent(): Navigation | undefined }
type Fiber = { memoizedProps: { navigation?: Navigation } | null; child: Fiber | null; sibling: Fiber | null }

/** The mark on the page's element may be of an earlier drawing. */
type Root = { stateNode: { current: Fiber } }

/** Has the app's own navigation do something: no button leads to every screen. */
const navigate = (page: Page, action: object) =>
  page.evaluate(given => {
    const container = document.getElementById('root')!
    const key = Object.keys(container).find(name => name.startsWith('__reactContainer'))
    function find(fiber: Fiber | null): Navigation | undefined {
      for (let one = fiber; one; one = one.sibling) {
        const found = one.memoizedProps?.navigation?.dispatch ? one.memoizedProps.navigation : find(one.child)
        if (found) return found
      }
    }
    const nearest = find((container as unknown as Record<string, Root>)[key!]!.stateNode.current)!
    ;(nearest.getParent() ?? nearest).dispatch(given)
  }, action)

export const openScreen = (page: Page, name: string, params?: object) =>
  navigate(page, { type: 'PUSH', payload: { name, params } })

/** Back to the tabs, whatever the screens would ask first. */
export const closeScreens = (page: Page) => navigate(page, { type: 'POP_TO_TOP' })
