import { readFileSync } from 'node:fs'
import { get } from 'node:http'
import path from 'node:path'
import { Reply, type Route } from '../server/exchange'
import type { CompanyState } from '../state'
import { escapeHtml } from './html'
import { documentOf, notFound, page } from './shell'

const PICTURES = ['jpeg', 'png', 'gif', 'webp', 'bmp', 'svg+xml', 'avif'].map(kind => `image/${kind}`)
const PDF = 'application/pdf'

const STYLE = `
  html, body { height: 100% }
  body { background: #e9efed; -webkit-tap-highlight-color: transparent }
  main { max-width: none; padding: 12px; width: calc(100% * var(--zoom, 1)); min-width: 100%; display: grid; gap: 12px }
  canvas, img { display: block; width: 100%; height: auto; border-radius: 6px; background: #fff; box-shadow: 0 1px 4px #244c4426 }
  [role=toolbar]:not([hidden]) { position: fixed; left: 20px; bottom: 38px; display: flex; border-radius: 24px; background: #fff; box-shadow: 0 2px 8px #244c4433 }
  [role=toolbar] button { width: 48px; height: 44px; padding: 0; border: 0; background: none; color: #244c44; font: 800 22px/1 Manrope, sans-serif; cursor: pointer }
  [role=toolbar] button:disabled { color: #a9b8b4 }
  :focus-visible { outline: 2px solid #008a5e; outline-offset: -3px; border-radius: 24px }
  .notice { margin: 20vh auto 0; max-width: 320px; text-align: center }
  .notice h1 { font-size: 24px }
  .waiting { aspect-ratio: 0.707; border-radius: 6px; background: #f6f9f8; animation: waiting 1.1s ease-in-out infinite alternate }
  @keyframes waiting { to { background: #fff } }
`

const notice = (title: string, text: string) =>
  `<section class="notice"><h1>${title}</h1><p>${text}</p></section>`

const filePage = (title: string, body: string) => documentOf({ title, head: `<style>${STYLE}</style>`, body })

const failure = (status: number, title: string, text: string) =>
  page(filePage(title, `<main>${notice(title, text)}</main>`), status)

/** The script beside this file draws the file as soon as the page has loaded. */
const viewerPage = (kind: 'pdf' | 'picture', location: string, name: string) =>
  page(
    filePage(
      name,
      `<main><div class="waiting" data-kind="${kind}" data-location="${escapeHtml(location)}" data-name="${escapeHtml(name)}"></div></main>
      <div role="toolbar" aria-label="Size" hidden>
        <button aria-label="Smaller" disabled>−</button><button aria-label="Larger">+</button>
      </div>
      <template id="damaged">${notice('We can’t show this file', 'It may be damaged. You can still download it.')}</template>
      <script type="module">${readFileSync(path.join(__dirname, 'drawFile.js'), 'utf8')}</script>`,
    ),
  )

/** The app writes the location into the address as it is, with a "?" and "&" of its own. */
function readAddress(query: string) {
  const [, location = '', name = ''] = /^filelocation=(.*?)(?:&filename=(.*))?$/s.exec(query) ?? []
  return { location, name: readText(name) || 'File' }
}

function readText(encoded: string) {
  try {
    return decodeURIComponent(encoded).replaceAll('_', ' ')
  } catch {
    return encoded
  }
}

/** The kind of the file at this location, or the status with which it is refused. */
const lookAt = (location: string) =>
  new Promise<string | number>(resolve => {
    get(location, answer => {
      const { statusCode = 502, headers } = answer
      resolve(statusCode === 200 ? (headers['content-type'] ?? '') : statusCode)
      answer.destroy()
    }).on('error', () => resolve(502))
  })

const readerFolder = path.dirname(require.resolve('pdfjs-dist/package.json'))

/** The library that draws PDFs, also in phones' older web views, and the files that it loads while it draws. */
const READER_FOLDERS: Record<string, string> = {
  build: 'legacy/build',
  fonts: 'standard_fonts',
  cmaps: 'cmaps',
  wasm: 'wasm',
  iccs: 'iccs',
}
const TYPES: Record<string, string> = {
  '.mjs': 'text/javascript',
  '.js': 'text/javascript',
  '.wasm': 'application/wasm',
}

function readReaderFile(folder: string, name: string) {
  const place = Object.hasOwn(READER_FOLDERS, folder) && READER_FOLDERS[folder]
  if (!place || !/^\w[\w.-]*$/.test(name)) return undefined
  try {
    return readFileSync(path.join(readerFolder, place, name))
  } catch {
    return undefined
  }
}

const host = 'WEB'
const method = 'GET'

/** The page that shows one of the company's files: a PDF or a picture. */
export function fileRoutes(state: CompanyState): Route[] {
  const isOurs = (location: string) =>
    URL.canParse(location) && [state.origin, state.siteOrigin].includes(new URL(location).origin)

  return [
    {
      host,
      method,
      path: '/file',
      async respond({ query }) {
        const { location, name } = readAddress(query)
        if (!isOurs(location))
          return failure(400, 'Nothing to show', 'This link doesn’t lead to one of our files.')
        const found = await lookAt(location)
        if (typeof found === 'number')
          return failure(
            found,
            'We can’t open this file',
            'Its link may have run out. Please open it once more.',
          )
        if (found !== PDF && !PICTURES.includes(found))
          return failure(415, 'No preview', 'This kind of file has to be downloaded.')
        return viewerPage(found === PDF ? 'pdf' : 'picture', location, name)
      },
    },
    {
      host,
      method,
      path: '/reader/:/:',
      respond(_request, folder = '', name = '') {
        const body = readReaderFile(folder, name)
        if (!body) return notFound()
        const type = TYPES[path.extname(name)] ?? 'application/octet-stream'
        return new Reply({ status: 200, type, body, headers: { 'cache-control': 'public, max-age=3600' } })
      },
    },
  ]
}
