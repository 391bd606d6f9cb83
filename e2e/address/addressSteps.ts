/*
 * Brings a test from the opening of the app to the address sheet or the map, and finds what it
 * meets there. The steps build on each other: openMap goes through openAddressSheet, which goes
 * through the member details, and the start options are handed down unchanged.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, type App } from '../support/app'
import { leaveMemberDetails, openMemberDetails } from '../support/memberDetailsSteps'
import { atRest } from '../support/sheets'

type Start = Parameters<App['open']>[0]

export const button = (within: Page | Locator, name: string | RegExp) => within.getByRole('button', { name })
export const addressSheet = (page: Page) =>
  page.getByRole('dialog', { name: 'Where shall we collect your sample?' })
export const slotStep = (page: Page) => page.getByText('When shall we collect your sample?')

export async function openAddressSheet(app: App, start?: Start) {
  await openMemberDetails(app, start)
  await leaveMemberDetails(app.page)
  await atRest(addressSheet(app.page))
}

export async function openMap(app: App, start?: Start) {
  await openAddressSheet(app, start)
  await button(app.page, 'Add New Address').click()
  await expect(app.page.getByRole('application', { name: 'Map' })).toBeVisible()
  // Once the sheet is gone, a button looked up by name on the whole page can't be one of its rows.
  await expect(addressSheet(app.page)).toBeHidden()
}

/** Waits until the map is drawn: before that a finger can't move it. */
export const mapDrawn = (page: Page) => page.locator('.leaflet-tile-loaded').first().waitFor()
