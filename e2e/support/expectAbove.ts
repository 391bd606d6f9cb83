import type { Locator } from '@playwright/test'
import { expect } from './app'

/** Expects that a message comes to rest above a button and doesn't cover it. */
export const expectAbove = (message: Locator, button: Locator) =>
  expect
    .poll(async () => {
      const [upper, lower] = await Promise.all([message.boundingBox(), button.boundingBox()])
      return upper !== null && lower !== null && upper.y + upper.height <= lower.y
    })
    .toBe(true)
