import type { Page } from '@playwright/test'
import { openMemberPage } from '../health-profile/memberPageSteps'
import { expect } from '../support/app'
import { button } from '../support/button'
import { takePhoto } from '../support/camera'
import { pickFiles, type FileToPick } from '../support/filePicker'
import { atRest } from '../support/sheets'

export const MEMBER = 'Lakshmi Raghavan'
export const REPORT = { method: 'POST', path: '/report/external_report/' }
export const PRESCRIPTION = { method: 'POST', path: '/health_profile/prescription/' }

export const openPage = (journey: Parameters<typeof openMemberPage>[0]) => openMemberPage(journey, MEMBER)

type Kind = 'Lab Report' | 'Prescription'

/** From the member's page to the camera, or to the system's own picker. */
async function addRecord(page: Page, kind: Kind, source: string) {
  await button(page, 'Quick Actions').click()
  const sheet = page.getByRole('dialog', { name: 'What would you like to do?' })
  await atRest(sheet)
  const row = button(sheet, `Upload a ${kind}`)
  // The row may still be unfolded from the last time.
  if ((await row.getAttribute('aria-expanded')) !== 'true') await row.click()
  await button(sheet, source).click()
}

export const pickRecord = (
  page: Page,
  kind: Kind,
  source: 'Upload Image' | 'Upload PDF',
  files: FileToPick[],
) => pickFiles(page, () => addRecord(page, kind, source), ...files)

/** Takes the photo of a record, up to the preview. */
export async function photographRecord(page: Page, kind: Kind) {
  await addRecord(page, kind, 'Take a Photo')
  await takePhoto(page)
}

export const photosInStrip = (page: Page) => page.getByRole('img', { name: /^Photo \d+ of \d+$/ })

/** Fills in the fields that a prescription needs. */
export async function fillPrescription(page: Page) {
  await page.getByRole('button', { name: /^Date of Prescription/ }).click()
  await button(page, 'Confirm').click()
  await page.getByRole('button', { name: /^Consulting Doctor/ }).click()
  await atRest(page.getByRole('dialog', { name: 'Select Doctor' }))
  await page.getByRole('radio', { name: /Sunita Kamath/ }).click()
}

/** From the notice of a new report back to the member's page. */
export async function goBackToPage(page: Page) {
  await expect(page.getByText(/^We're processing your report/)).toBeVisible()
  await button(page, 'Back').click()
  await expect(button(page, 'Quick Actions')).toBeVisible()
}
