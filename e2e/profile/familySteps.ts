/*
 * Opens the family's sheets and repeats an action that has to fail, for tests that start from the
 * family. Each opening step returns its sheet once it is at rest, so the caller can press it at
 * once.
 */
import { expect, type Page } from '@playwright/test'
import type { Company } from '../../services/company'
import type { App } from '../support/app'
import { button } from '../support/button'
import { loseNext } from '../support/loseNext'
import { atRest } from '../support/sheets'
import { openEntry, openProfile } from './profileSteps'

/**
 * Without exact, a dialog whose name merely contains these words would match too.
 */
const sheetOf = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })
export const familySheet = (page: Page) => sheetOf(page, 'Family and Friends')
export const primaryStep = (page: Page) => sheetOf(page, 'Choose Primary Profile')

export async function openFamily(app: App, start: Parameters<App['open']>[0]) {
  await openProfile(app, start)
  return openEntry(app.page, 'Family and Friends')
}

export async function openFromMenu(page: Page, entry: string, title: string) {
  await button(familySheet(page), 'Family options').click()
  await page.getByRole('menuitem', { name: entry }).click()
  const sheet = sheetOf(page, title)
  await atRest(sheet)
  return sheet
}

/** Tries something twice, and expects this message each time. First the server refuses, then there is no connection. */
export async function failTwice(
  { company, page }: { company: Company; page: Page },
  { path, method }: { path: string; method: string },
  message: string,
  attempt: () => Promise<unknown>,
) {
  // These are functions so that each trouble begins right before its own attempt. The star after
  // the path leaves room for a query, which the dismissal of a suggestion has.
  const troubles = [
    () => company.faults.add({ path, method, harm: { kind: 'refused', status: 400 }, times: 1 }),
    () => loseNext(page, method, `**${path}*`),
  ]
  for (const begin of troubles) {
    // This isn't awaited, because the request it concerns is sent by the attempt that follows.
    void begin()
    await attempt()
    const toast = button(page, message)
    // Pressing the message closes it. It must be gone before the next round, which looks for the
    // same words.
    await toast.click()
    await expect(toast).toBeHidden()
  }
}

const FAMILY_EVENTS = /member|merg|profile_selected|profiles_to|^close_|cancel_option|dismiss/

/** The events that the family's sheets have sent so far. */
export const familyEvents = (app: App) => app.eventsAt('mixpanel').filter(name => FAMILY_EVENTS.test(name))
