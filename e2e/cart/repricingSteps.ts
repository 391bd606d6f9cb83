import type { Page } from '@playwright/test'

export const REPRICING = { path: '/customer/tests/' }

/** From now on, the city doesn't offer the test with this master id. */
export const stopOffering = (page: Page, id: number) =>
  page.route(
    ({ pathname }) => pathname.endsWith(REPRICING.path),
    async route => {
      const response = await route.fetch()
      const { tests, ...others } = await response.json()
      const offered = tests.filter((test: { masterTestId: number }) => test.masterTestId !== id)
      await route.fulfill({ response, json: { ...others, tests: offered } })
    },
  )
