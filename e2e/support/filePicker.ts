import type { Page } from '@playwright/test'

export type FileToPick = { name: string; mimeType: string; buffer: Buffer }

export const picture = (name: string): FileToPick => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
})

/** Presses, and answers the system's picker that opens. Without files it cancels the picker. */
export async function pickFiles(page: Page, press: () => Promise<unknown>, ...files: FileToPick[]) {
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), press()])
  if (files.length > 0) await picker.setFiles(files)
  else await picker.element().dispatchEvent('cancel')
}
