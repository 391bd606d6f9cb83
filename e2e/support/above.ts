import type { Locator } from '@playwright/test'
import { expect } from './app'

/** A message that has come to rest leaves the button for another try free. */
export const expectAbove = (message: Locator, button: Locator) =>
  expect
    .poll(async () => {
      const [upper, lower] = await Promise.all([message.boundingBox(), button.boundingBox()])
      return upper !== null && lower !== null && upper.y + upper.height <= lower.y
    })
    .toBe(true)
