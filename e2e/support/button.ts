import type { Locator, Page } from '@playwright/test'

/** By the words in sight. What the button is about may follow them, as in "View PDF, Lab Report of Dec 28, 2026". */
export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name: new RegExp(`^${name.replace(/\W/g, '\\$&')}(, |$)`) })
