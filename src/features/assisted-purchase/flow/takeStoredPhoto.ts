/*
 * Hands over the photo that the camera's preview left in the slow store, once, by reading and
 * removing it in a queue of turns.
 */
import { asFilledText, asRecord, required } from '@/core/readers'
import type { PrescriptionFile } from '@/features/assisted-purchase/assistedPurchaseApi'
import { TEMP_PRESCRIPTION_UPLOAD } from '@/features/assisted-purchase/prescriptionPhoto'
import { slowStore } from '@/platform/storage/slowStore'

const asStoredPhoto = asRecord({ uri: required(asFilledText), type: asFilledText, name: asFilledText })

export const UNNAMED_PHOTO = { type: 'image/jpeg', name: 'prescription.jpg' }

let lastTurn: Promise<unknown> = Promise.resolve()

/** The photo that the camera's preview has stored. Callers take turns, so that only one of them gets it. */
export function takeStoredPhoto(): Promise<PrescriptionFile | undefined> {
  // The catch keeps the queue going: a rejected turn would otherwise make every later one fail
  // unread.
  const turn = lastTurn.then(readAndRemove).catch(() => undefined)
  lastTurn = turn
  return turn
}

async function readAndRemove(): Promise<PrescriptionFile | undefined> {
  const text = await slowStore.getText(TEMP_PRESCRIPTION_UPLOAD)
  const photo = text ? asStoredPhoto(JSON.parse(text)) : undefined
  if (!photo) return undefined
  // Removed before the turn ends, so the next caller in the queue finds nothing.
  await slowStore.remove(TEMP_PRESCRIPTION_UPLOAD)
  return { ...UNNAMED_PHOTO, ...photo }
}
