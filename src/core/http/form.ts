import { formFiles } from '@/platform/device/files/formFiles'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

type Texts = Record<string, string | number | boolean | undefined>

/** A form whose parts stand in the given order. A part without a value is left out. */
export function createTextForm(texts: Texts): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(texts)) if (value !== undefined) form.append(name, String(value))
  return form
}

/** The same, followed by files, each list under its part's name. */
export async function createForm(texts: Texts, fileLists: Record<string, readonly UploadFile[] | undefined>) {
  const form = createTextForm(texts)
  for (const [name, files = []] of Object.entries(fileLists))
    for (const file of files) await formFiles.append(form, name, file)
  return form
}
