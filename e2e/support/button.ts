import type { Locator, Page } from '@playwright/test'

export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true })
