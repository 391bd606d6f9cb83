import { formFiles } from '@/platform/formFiles'
import type { UploadFile } from '@/platform/formFiles.types'

type Texts = Record<string, string | number | boolean | undefined>
type Files = Record<string, readonly UploadFile[] | undefined>

/** A form whose parts stand in the given order, the files last. A part without a value is left out. */
export async function createForm(texts: Texts, files: Files = {}): Promise<FormData> {
  const form = new FormData()
  for (const [name, value] of Object.entries(texts)) if (value !== undefined) form.append(name, String(value))
  for (const [name, list = []] of Object.entries(files))
    for (const file of list) await formFiles.append(form, name, file)
  return form
}
