/*
 * Finds buttons by accessible name, in a page or one element.
 */
import type { Locator, Page } from '@playwright/test'
import { saying } from '../../src/testing/saying'

export const button = (within: Page | Locator, words: string) =>
  within.getByRole('button', { name: saying(words) })
