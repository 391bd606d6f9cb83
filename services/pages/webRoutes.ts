/*
 * Serves the web host's fonts, chat page, film page and site pages. Each entry pairs a path with a
 * function that builds its answer on request, and text taken from the address is escaped before it
 * enters the HTML. Paths that have no page of their own fall to sitePage, and to the "not found"
 * answer if that yields nothing.
 */
import { readFileSync } from 'node:fs'
import { FONT_FILES } from '../pictures/lettering'
import { astray, Reply, type Route } from '../server/exchange'
import { escapeHtml } from './html'
import { BRIDGE, notFound, page, pageShell } from './shell'
import { sitePage } from './sitePages'

/**
 * An empty text is shown as "Hello!", so the bubble is never blank.
 */
const chatPage = (text: string) =>
  pageShell(
    'Chat',
    `<h1>Chat with us</h1><p class="lead">We usually answer within minutes.</p>
    <p class="bubble">${escapeHtml(text || 'Hello!')}</p>`,
  )

/** Stands in for a film host's page that would play the film with this id. */
const filmPage = (id: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(id)}</title>
${BRIDGE}
<style>
  body { margin: 0; height: 100vh; display: grid; place-items: center; background: #193832 }
  i { width: 22vmin; height: 22vmin; border-radius: 50% 50% 50% 0; rotate: 135deg; background: #ff970a;
    animation: beat 1.2s ease-in-out infinite alternate }
  @keyframes beat { to { scale: 1.25; background: #ffc061 } }
</style>
<i role="img" aria-label="A drop, beating like a heart"></i>`

/**
 * As a const it keeps the literal type 'WEB', which lets the routes below use it in shorthand.
 */
const host = 'WEB'

/** The company's web site, and the outside pages that the app opens. */
export const webRoutes = (): Route[] => [
  ...Object.entries(FONT_FILES).map(([weight, file]): Route => ({
    host,
    method: 'GET',
    path: `/fonts/${weight}.ttf`,
    // The font is read from disk on each request, not when the routes are built, so a missing file
    // shows only when somebody asks for it.
    respond: () => new Reply({ status: 200, type: 'font/ttf', body: readFileSync(file) }),
  })),
  {
    host,
    method: 'GET',
    path: '/chat/*',
    // URLSearchParams decodes the message, and a missing text becomes an empty string for chatPage
    // to replace.
    respond: ({ query }) => page(chatPage(new URLSearchParams(query).get('text') ?? '')),
  },
  { host, method: 'GET', path: '/embed/:', respond: (_request, id = '') => page(filmPage(id)) },
  {
    host,
    method: 'GET',
    path: '/*',
    // The answer of notFound goes through astray and into a new Reply instead of being returned
    // directly.
    respond(request) {
      const found = sitePage(request.path)
      return found ? page(found) : new Reply(astray(notFound().answer))
    },
  },
]
