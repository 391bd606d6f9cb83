import { refuseOtherThanWeb, type Downloads } from './downloads.types'
import { downloadsOnTheWay } from './downloadsOnTheWay'
import { claimName, safeFileName } from './fileNames'

/** The address that each name belongs to. The browser itself gives other names to files of earlier days. */
export const origins = new Map<string, string>()

function handOver(content: Blob, name: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(content)
  link.download = name
  link.click()
  // The browser still has to read the file.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

export const downloads: Downloads = {
  async save({ location, name }, onFetch) {
    refuseOtherThanWeb(location)
    onFetch?.()
    const answer = await fetch(location, { cache: 'no-store', signal: downloadsOnTheWay.signal() })
    if (!answer.ok) throw new Error(`Instead of the file came the status ${answer.status}.`)
    const content = await answer.blob()
    const given = await claimName(safeFileName(name), candidate => {
      if ((origins.get(candidate) ?? location) !== location) return false
      origins.set(candidate, location)
      return true
    })
    handOver(content, given)
    return given
  },
  open: async () => undefined,
}
