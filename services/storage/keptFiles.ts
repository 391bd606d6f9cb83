import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'

export type KeptFiles = { keep(name: string, content: Buffer): void; find(name: string): Buffer | undefined }

/** What customers have uploaded: in a folder beside the books, or without those for as long as the process lives. */
export function openKeptFiles(booksFile: string | undefined): KeptFiles {
  if (!booksFile) {
    const files = new Map<string, Buffer>()
    return { keep: (name, content) => void files.set(name, content), find: name => files.get(name) }
  }
  const folder = path.join(path.dirname(booksFile), 'uploads')
  // A name that is asked for may try to lead out of the folder.
  const place = (name: string) => path.join(folder, encodeURIComponent(name))
  return {
    keep(name, content) {
      mkdirSync(folder, { recursive: true })
      writeFileSync(place(name), content)
    },
    find: name => (existsSync(place(name)) ? readFileSync(place(name)) : undefined),
  }
}
