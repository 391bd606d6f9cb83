import { File } from 'expo-file-system'
import type { FormFiles } from './formFiles.types'

/** A picker on iPhones gives a plain path. */
const asUri = (address: string) => (address.startsWith('/') ? `file://${encodeURI(address)}` : address)

export const formFiles: FormFiles = {
  async append(form, partName, { uri, name, type }) {
    // The phone's fetch reads every part that has bytes. It fails if a part only has an address.
    const part = { name, type, bytes: () => new File(asUri(uri)).bytes() }
    form.append(partName, part as unknown as Blob)
  },
}
