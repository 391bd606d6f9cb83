import { createHash, randomBytes } from 'node:crypto'
import { type CompanyRequest, Refusal } from '../server/exchange'
import type { CompanyState } from '../state'
import type { Upload } from './healthFile'

/**
 * The files that customers may keep with us, and the endings of their names. Pictures that can hold scripts aren't
 * allowed.
 */
const ENDINGS: Record<string, string> = {
  'application/pdf': 'pdf',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'image/jpeg': 'jpg',
  'image/jpg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'image/heic': 'heic',
  'image/heif': 'heif',
}

const LARGEST_BYTES = 25 * 1024 * 1024

const signatureOf = ({ books }: CompanyState, key: string) =>
  createHash('sha256').update(`${books.signingKey} ${key}`).digest('hex').slice(0, 24)

/** This address opens the file without signing in. It never changes, so the app can tell files apart by it. */
export const uploadAddress = (state: CompanyState, { key }: Upload) =>
  `${state.siteOrigin}/files/uploads/${key}?signature=${signatureOf(state, key)}`

export const isSigned = (state: CompanyState, key: string, signature: string | null) =>
  signature === signatureOf(state, key)

/** Keeps the files that a form carries under this name. */
export function keepUploads(state: CompanyState, { parts = [] }: CompanyRequest, field: string): Upload[] {
  const files = parts.flatMap(part => ('content' in part && part.name === field ? part : []))
  for (const { type, content } of files) {
    if (!(type in ENDINGS)) throw refusal(field, `We can’t keep files of the type ${type}.`)
    if (content.length === 0) throw refusal(field, 'The submitted file is empty.')
    if (content.length > LARGEST_BYTES) throw refusal(field, 'Please choose a file of at most 25 MB.')
  }
  return files.map(({ type, fileName, content }) => {
    const key = `${randomBytes(12).toString('hex')}.${ENDINGS[type]}`
    state.files.keep(key, content)
    return { key, name: fileName, type }
  })
}

const PAGE = /^%PDF|^\xff\xd8\xff|^\x89PNG|^GIF8|^RIFF.{4}WEBP|^.{4}ftyp(heic|heix|mif1|msf1)/s

/** The pages of a paper: pictures or a PDF. The app sends them under several names. */
export function keepPages(state: CompanyState, request: CompanyRequest): Upload[] {
  const files = (request.parts ?? []).flatMap(part =>
    'content' in part && part.name === 'files' ? part : [],
  )
  if (files.length === 0) throw refusal('files', 'Please choose a file.')
  if (files.some(({ content }) => !PAGE.test(content.toString('latin1', 0, 16))))
    throw refusal('files', 'We can read pictures and PDFs only.')
  return keepUploads(state, request, 'files')
}

/** How many pages files have: a picture is one. */
export const countPages = (state: CompanyState, files: Upload[]) =>
  files.reduce((sum, { key }) => {
    const pages = state.files
      .find(key)
      ?.toString('latin1')
      .match(/\/Type\s*\/Page\b/g)
    return sum + (pages?.length ?? 1)
  }, 0)

const refusal = (field: string, complaint: string) =>
  new Refusal(400, { [field]: [complaint], error: complaint })
