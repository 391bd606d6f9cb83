import type { FormFiles } from './formFiles.types'

export const formFiles: FormFiles = {
  async append(form, partName, { uri, name, type }) {
    const content = await (await fetch(uri)).blob()
    form.append(partName, type ? content.slice(0, content.size, type) : content, name)
  },
}
