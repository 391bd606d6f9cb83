import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'

export type KeptFiles = { keep(name: string, content: Buffer): void; find(name: string): Buffer | undefined }

/**
 * The files that customers have uploaded. They lie in a folder beside the books. Without books they last as long as the
 * process.
 */
export function openKeptFiles(booksFile: string | undefined): KeptFiles {
  if (!booksFile) {
    const files = new Map<string, Buffer>()
    return { keep: (name, content) => void files.set(name, content), find: name => files.get(name) }
  }
  const folder = path.join(path.dirname(booksFile), 'uploads')
  // The requested name may try to lead out of the folder.
  const place = (name: string) => path.join(folder, encodeURIComponent(name))
  return {
    keep(name, content) {
      mkdirSync(folder, { recursive: true })
      writeFileSync(place(name), content)
    },
    find: name => (existsSync(place(name)) ? readFileSync(place(name)) : undefined),
  }
}
