import { expect, type Page } from '@playwright/test'
import { findTargets } from './targets'

/** Requests end after half a minute at the latest, and some screens then ask once more. */
const LONGEST_LOADING_MS = 45_000

/** Without any trouble, a screen must fill and have something to press. Returns the reason if that takes too long. */
export async function findDeadEnd(page: Page): Promise<string | undefined> {
  let found: string | undefined
  const look = async () => {
    const loaders = await page.evaluate(loadersInSight)
    if (loaders.length > 0) return `still loading: ${loaders.join(', ')}`
    return (await findTargets(page)).length === 0 ? 'nothing to press' : undefined
  }
  await expect
    .poll(async () => (found = await look()), { timeout: LONGEST_LOADING_MS, intervals: [200, 500] })
    .toBeUndefined()
    .catch(() => undefined)
  return found
}

export function loadersInSight() {
  return [
    ...document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), .dots, [aria-busy=true]'),
  ].flatMap(element => {
    const { left, top, width, height } = element.getBoundingClientRect()
    const inFront = document.elementFromPoint(left + width / 2, top + height / 2)
    const isSeen =
      inFront && (element.contains(inFront) || inFront.contains(element)) && element.checkVisibility()
    return isSeen && width > 0 ? (element.getAttribute('aria-label') ?? element.className) : []
  })
}
