import { File } from 'expo-file-system'
import type { FormFiles } from './formFiles.types'

/** A picker on iPhones gives a plain path. */
const asUri = (address: string) => (address.startsWith('/') ? `file://${encodeURI(address)}` : address)

export const formFiles: FormFiles = {
  async append(form, partName, { uri, name, type }) {
    // The phone's fetch reads any part that has bytes; one that only names an address makes it fail.
    const part = { name, type, bytes: () => new File(asUri(uri)).bytes() }
    form.append(partName, part as unknown as Blob)
  },
}
