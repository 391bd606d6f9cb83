import { uploadFromGallery } from '@/core/filePicks'

/** A new photo of the customer, or undefined. The picker itself reports failures. */
export const pickPhoto = () =>
  uploadFromGallery({ mediaType: 'photo', showCropper: true, width: 400, height: 220 }).catch(() => undefined)
