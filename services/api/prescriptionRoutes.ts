/*
 * Accepts an uploaded prescription, keeps it under a random name and serves it again at the
 * address it answered with. The kind found in the first bytes decides the ending of the name, and
 * on the way back the ending decides the content type, so each entry of `KINDS` serves both
 * routes.
 */
import { randomBytes } from 'node:crypto'
import { settingsFor } from '../hosts'
import { created, Refusal, Reply, type Route } from '../server/exchange'
import type { CompanyState } from '../state'

const LARGEST_BYTES = 10 * 1024 * 1024
const MOST_UPLOADS_A_MINUTE = 10
const MINUTE_MS = 60_000

/** A file's first bytes tell its kind. The name that the sender gave it may be wrong. */
const KINDS = [
  { type: 'application/pdf', ending: 'pdf', start: /^%PDF-/ },
  { type: 'image/jpeg', ending: 'jpg', start: /^\xff\xd8\xff/ },
  { type: 'image/png', ending: 'png', start: /^\x89PNG/ },
  { type: 'image/gif', ending: 'gif', start: /^GIF8/ },
  { type: 'image/webp', ending: 'webp', start: /^RIFF.{4}WEBP/s },
  { type: 'image/avif', ending: 'avif', start: /^.{4}ftypavif/s },
  { type: 'image/heic', ending: 'heic', start: /^.{4}ftyp(hei[cx]|mif1)/s },
]

const refusal = (text: string) => new Refusal(400, { non_field_errors: [text] })

/** Prescriptions of customers who ask for help. They open without signing in, so their addresses are hard to guess. */
export function prescriptionRoutes(state: CompanyState): Route[] {
  // Lives in memory and is shared by all senders, so the limit holds for the whole company and
  // starts afresh with it.
  let recentUploads: number[] = []

  function refuseFlood() {
    // An upload exactly 60000 ms old no longer counts.
    recentUploads = recentUploads.filter(at => at > state.now() - MINUTE_MS)
    if (recentUploads.length >= MOST_UPLOADS_A_MINUTE)
      throw new Refusal(429, { detail: 'Request was throttled.' })
    // Reached only by admitted requests, so refused ones do not prolong the wait.
    recentUploads.push(state.now())
  }

  return [
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/prescription/upload/',
      respond({ parts }) {
        // Comes before the checks of the file, so an upload with an empty or wrong file uses up
        // one of the ten too.
        refuseFlood()
        const file = parts?.find(({ name }) => name === 'prescription')
        if (!file || !('content' in file)) throw refusal('No file was sent.')
        const { content } = file
        if (content.length === 0) throw refusal('This file is empty.')
        if (content.length > LARGEST_BYTES) throw refusal('Please choose a file of at most 10 MB.')
        // Twelve bytes are enough for the longest patterns: 'RIFF', four bytes and 'WEBP'. Latin-1
        // maps each byte to one character, which lets \xff match the byte itself; UTF-8 decoding
        // would spoil it.
        const kind = KINDS.find(({ start }) => start.test(content.toString('latin1', 0, 12)))
        if (!kind) throw refusal('Please choose a picture or a PDF.')
        const name = `${randomBytes(12).toString('hex')}.${kind.ending}`
        state.files.keep(name, content)
        const { API_HOST } = settingsFor({ services: state.origin, pages: '' })
        return created({ file_url: `${API_HOST}/prescription/files/${name}` })
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/prescription/files/:',
      respond(_request, name) {
        // A name with an unknown ending is refused without a look at the stored files.
        const kind = KINDS.find(({ ending }) => name.endsWith(`.${ending}`))
        const body = kind && state.files.find(name)
        if (!kind || !body) throw new Refusal(404, { detail: `There is no prescription ${name}.` })
        return new Reply({ status: 200, type: kind.type, body })
      },
    },
  ]
}
