import type { Page } from '@playwright/test'

/** The next request of this kind gets no answer, as if the connection were lost. Resolves when that has happened. */
export const loseNext = (page: Page, method: string, address: string) =>
  new Promise<void>(resolve => {
    void page.route(address, async function lose(route) {
      if (route.request().method() !== method) return route.fallback()
      await route.abort('internetdisconnected')
      await page.unroute(address, lose)
      resolve()
    })
  })
