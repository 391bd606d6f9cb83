/*
 * Lets the customer pick a photo or a PDF and turns either picker's answer into the one shape that
 * the upload takes.
 */
import { toRecordUri } from '@/core/filePicks'
import type { PrescriptionFile } from '@/features/assisted-purchase/assistedPurchaseApi'
import { UNNAMED_PHOTO } from '@/features/assisted-purchase/flow/takeStoredPhoto'
import { pickers } from '@/platform/device/files/pickers'
import type { PickerResult } from '@/platform/device/files/pickers.types'

const UNNAMED_PDF = { type: 'application/pdf', name: 'prescription.pdf' }

/** Handwriting has to stay readable. */
const PHOTO_QUALITY = 0.8

/** Both return undefined if the customer cancels or the pick fails. The company judges the file's size and content. */
export const pickPrescriptionImage = () =>
  readPick(
    pickers.pickImage({ mediaType: 'photo', cropping: false, compressQuality: PHOTO_QUALITY }),
    UNNAMED_PHOTO,
  )

export const pickPrescriptionPdf = () => readPick(pickers.pickDocument([UNNAMED_PDF.type]), UNNAMED_PDF)

async function readPick(
  pick: Promise<PickerResult>,
  unnamed: typeof UNNAMED_PDF,
): Promise<PrescriptionFile | undefined> {
  // The pick is awaited in here, so that its rejection ends in the catch below and callers need no
  // error handling.
  try {
    const { uri, path, mime, type, filename, name } = await pick
    // An answer may have its address in either field, and `uri` wins if both are set.
    const address = uri ?? path
    if (!address) return undefined
    // Empty texts also fall back to the next choice, and at last to the unnamed file's values.
    return {
      uri: toRecordUri(address),
      type: mime || type || unnamed.type,
      name: filename || name || unnamed.name,
    }
  } catch {
    return undefined
  }
}
