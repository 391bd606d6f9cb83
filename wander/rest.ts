import { expect, type Page } from '@playwright/test'
import { setTimeout as pause } from 'node:timers/promises'
import { RouteNames } from '../src/core/navigation/routeNames'
import { screenInFront } from './openScreens'
import { findTargets } from './targets'

/** Longer than anything takes that a customer does, signing out and in again too. */
const LONGEST_STEP_MS = 180_000
/** Requests end after half a minute at the latest, and some screens then ask once more. */
const LONGEST_LOADING_MS = 45_000
/** One leaves it by going back. */
const ANIMATION_ALONE = RouteNames.HEALTH_PROFILE_MENU_SCREEN

/** Touches, keys and scripts in the page have no time limit of their own: a browser that is stuck never ends them. */
export async function inTime<Result>(what: string, work: Promise<Result>): Promise<Result> {
  const ended = new AbortController()
  const limit = pause(LONGEST_STEP_MS, undefined, { signal: ended.signal }).then(() => {
    throw new Error(`The browser didn’t end this in ${LONGEST_STEP_MS / 60_000} minutes: ${what}.`)
  })
  return Promise.race([work, limit]).finally(() => ended.abort())
}

/** Without any trouble, a screen must fill and have something to press. Returns the reason if that takes too long. */
export async function findDeadEnd(page: Page): Promise<string | undefined> {
  let found: string | undefined
  const look = async () => {
    const loaders = await page.evaluate(loadersInSight)
    if (loaders.length > 0) return `still loading: ${loaders.join(', ')}`
    if ((await findTargets(page)).length > 0 || (await screenInFront(page)) === ANIMATION_ALONE)
      return undefined
    return 'nothing to press'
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
