/*
 * Tests the timeline of records across members, bookmarks, deletions, doctors and completed
 * orders. The record locators are looked up afresh at each use, so one defined early still finds
 * its card after a change of member or tab. Refused writes come first in several tests, to show
 * that the page keeps the saved state and that a second try works. The helpers at file level open
 * a record's menu or doctor list and wait for the dialog to come to rest before pressing.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { chooseMember, openTimeline, records, TIMELINE } from './timelineSteps'

const REFUSED = { kind: 'refused', status: 500 } as const

test('of one member nothing shows under the next one’s name', async ({ app, company, page }) => {
  await openTimeline(app)
  await expect(records(page, 'Dr Sunita Kamath')).toBeVisible()
  await app.expectAccessible()

  // Three seconds are enough to move on to Arjun while Meera's answer is still under way.
  const endDelay = company.faults.add({ ...TIMELINE, harm: { kind: 'slow', ms: 3_000 } })
  await chooseMember(page, 'Meera Raghavan')
  await expect(records(page)).toHaveCount(0)
  endDelay()
  const endRefusal = company.faults.add({ ...TIMELINE, harm: REFUSED })
  await chooseMember(page, 'Arjun Nair')
  await expect(page.getByText('We couldn’t load the records.')).toBeVisible()
  // The slow answer about Meera must have come, too.
  const answered = () => company.log.find(TIMELINE).filter(({ status }) => status === 200)
  // Two good answers are the first member's and Meera's; Arjun's was refused with 500 and doesn't
  // count. Checking earlier would miss records that arrive late under the wrong name.
  await expect.poll(() => answered().length).toBe(2)
  await expect(records(page)).toHaveCount(0)
  await app.expectAccessible()

  endRefusal()
  await button(page, 'Try again').click()
  await expect(records(page, 'For ten days.')).toBeVisible()
  await expect(records(page, 'Dr Sunita Kamath')).toHaveCount(0)

  await chooseMember(page, 'Tara Nair')
  await expect(page.getByText('One place to store all important')).toBeVisible()
  await app.expectAccessible()
})

test('a bookmark and a deletion count once they are saved', async ({ app, company, page }) => {
  await openTimeline(app)
  const consultation = records(page, 'Dr Sunita Kamath')
  const bookmark = consultation.getByRole('checkbox', { name: 'Bookmark' })
  await expect(bookmark).toBeChecked()
  company.faults.add({ path: '/health_profile/prescription/*', method: 'PATCH', harm: REFUSED, times: 1 })
  await bookmark.click()
  await expect(page.getByText("Couldn't save, Please try again")).toBeVisible()
  // The refused change must leave the bookmark as it is stored, not as it was pressed.
  await expect(bookmark).toBeChecked()
  await bookmark.click()
  await expect(page.getByText('Bookmark removed')).toBeVisible()
  await expect(bookmark).not.toBeChecked()

  const pharmacyBill = records(page, 'This document is not a report.')
  company.faults.add({ path: '/health_record/', method: 'DELETE', harm: REFUSED, times: 1 })
  await deleteRecord(pharmacyBill)
  await expect(page.getByText("Couldn't delete, Please try again")).toBeVisible()
  // The card may only go once the deletion is saved, so it is still there after the refusal.
  await expect(pharmacyBill).toBeVisible()
  await deleteRecord(pharmacyBill)
  await expect(pharmacyBill).toHaveCount(0)

  await page.getByRole('tab', { name: 'Bookmarks' }).click()
  await expect(records(page, 'Sunrise Diagnostics')).toBeVisible()
  // Its bookmark was removed above, so the consultation no longer belongs under this tab.
  await expect(consultation).toHaveCount(0)
  await page.getByRole('tab', { name: 'LAB REPORTS' }).click()
  await expect(records(page, 'Generating Digital Reports')).toBeVisible()
  await expect(pharmacyBill).toHaveCount(0)
})

async function deleteRecord(record: Locator) {
  // The menu and the dialog are looked for on the whole page, not within the record's card.
  const page = record.page()
  await button(record, 'More actions').click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
  await atRest(page.getByRole('dialog', { name: 'Delete this record?' }))
  await button(page, 'Yes, Delete').click()
}

test('two consultations get different doctors', async ({ app, company, page }) => {
  await openTimeline(app)
  await page.getByRole('tab', { name: 'PRESCRIPTION' }).click()
  const eyeDrops = records(page, 'For ten days.')
  // This consultation is told apart by what it lacks: its card has no "Doctor Notes".
  const tablets = records(page).filter({ hasNotText: 'Doctor Notes' })
  await expect(eyeDrops).toBeVisible()
  // The list of doctors is not fetched until someone wants to add one.
  expect(company.log.find({ path: '/customer/doctors/' })).toHaveLength(0)

  company.faults.add({ path: '/health_profile/prescription/*', method: 'PATCH', harm: REFUSED, times: 1 })
  await addDoctor(eyeDrops, 'Dr Anil Menon')
  await expect(page.getByText("Couldn't save, Please try again")).toBeVisible()
  await addDoctor(eyeDrops, 'Dr Anil Menon')
  await expect(eyeDrops).toContainText('Dr Anil Menon')
  await addDoctor(tablets, 'Dr Sunita Kamath')
  await expect(tablets).toContainText('Dr Sunita Kamath')
  // The first consultation is checked again, since giving the second a doctor must not change it.
  await expect(eyeDrops).toContainText('Dr Anil Menon')

  // So the company sees it, too.
  await chooseMember(page, 'Arjun Nair')
  await expect(eyeDrops).toContainText('Dr Anil Menon')
})

async function addDoctor(consultation: Locator, name: string) {
  const page = consultation.page()
  await button(consultation, '+ Add doctor').click()
  const doctor = page.getByRole('radio', { name })
  // No earlier choice may be left over, neither from the refused try nor from the other
  // consultation.
  await expect(doctor).not.toBeChecked()
  await atRest(page.getByRole('dialog', { name: 'Select Doctor' }))
  await doctor.click()
}

test('once an order for two is complete, each finds their own report', async ({ app, company, page }) => {
  const order = company.orders.all().find(({ id }) => id === 'BLR7204118')!
  const names = order.patients.map(({ name }) => name)
  await openTimeline(app)
  // The first round, before completion, proves that nobody has such a report yet. Without it, a
  // report already there would pass for the new one.
  for (const isComplete of [false, true]) {
    if (isComplete) company.orderDesk.setStatus(order, 'completed')
    // Lakshmi Raghavan is checked along with the patients, to see that the report doesn't turn up
    // for someone else.
    for (const name of [...names, 'Lakshmi Raghavan']) {
      await chooseMember(page, name)
      const newest = records(page).first()
      await expect(newest).toBeVisible()
      const isTheirs = isComplete && names.includes(name)
      // The pattern allows a card only if "Velzin Labs" begins at none of its characters. The s
      // flag lets the dot cross line breaks, so the whole text is covered.
      await expect(newest).toContainText(isTheirs ? 'Source: Velzin Labs' : /^((?!Velzin Labs).)*$/s)
    }
  }
})
