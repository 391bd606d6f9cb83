import type { FormFiles } from './formFiles.types'

/** React Native reads the file itself when the form is sent; its forms take the address where a browser's take a Blob. */
export const formFiles: FormFiles = {
  async append(form, partName, { uri, name, type }) {
    form.append(partName, { uri, name, type } as unknown as Blob)
  },
}
