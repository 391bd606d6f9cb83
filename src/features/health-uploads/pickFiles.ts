import { pickers } from '@/platform/device/files/pickers'
import type { PickerResult } from '@/platform/device/files/pickers.types'

/** The addresses of photos from the gallery, in the order in which they were chosen. None when nothing was picked. */
export async function pickPhotos(): Promise<string[]> {
  const photos = await pickers.pickPhotos().catch(() => [])
  return photos.map(({ path, uri }) => path ?? uri ?? '').filter(Boolean)
}

/** undefined when nothing was picked, for whatever reason. */
export const pickPdf = (): Promise<PickerResult | undefined> =>
  pickers.pickDocument(['application/pdf']).catch(() => undefined)
