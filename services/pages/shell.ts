/*
 * Wraps content in a complete HTML document and in the reply that carries it. Content for the web
 * site passes through the page shell, which adds header and footer, then through the document
 * builder, which adds styles and the bridge script. The result goes out with its status and type.
 * The script is read once, when this module loads, from the folder beside the code, so a missing
 * bridge.js stops the import and not a later request.
 */
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { Reply } from '../server/exchange'
import { escapeHtml } from './html'

/**
 * The headline grows with the screen between two limits: a width of 500px gives 35px, a width of
 * 600px stops at 40px. The bubble keeps line breaks and may split a long word, so that unbroken
 * text doesn't widen the page.
 */
const STYLE = `
  @font-face { font-family: Manrope; font-weight: 400; src: url(/fonts/medium.ttf) }
  @font-face { font-family: Manrope; font-weight: 800; src: url(/fonts/bold.ttf) }
  * { box-sizing: border-box }
  body { margin: 0; font: 400 16px/1.6 Manrope, system-ui, sans-serif; color: #3c3c3c; background: #fff }
  a { color: #008a5e }
  header, main, footer { max-width: 720px; margin: 0 auto; padding: 20px }
  header a { font-weight: 800; font-size: 22px; color: #244c44; text-decoration: none }
  header a span { color: #ff970a }
  h1 { font-weight: 800; font-size: clamp(28px, 7vw, 40px); line-height: 1.15; color: #244c44; margin: 16px 0 12px }
  h2 { font-weight: 800; font-size: 19px; color: #244c44; margin: 28px 0 4px }
  p { margin: 0 0 12px }
  .lead { font-size: 18px; color: #4f6b64 }
  .picture svg { display: block; width: 100%; height: auto }
  .button { display: inline-block; margin-top: 12px; padding: 14px 24px; border-radius: 14px; background: #01b37a;
    color: #fff; font-weight: 800; text-decoration: none }
  .bubble { background: #e5f7f1; border-radius: 18px 18px 4px 18px; padding: 14px 18px; margin: 24px 0 24px 15%;
    overflow-wrap: anywhere; white-space: pre-wrap }
  footer { color: #6b6b6b; font-size: 14px }
  footer a { margin-right: 16px }
`

/** Written into each page, so that no request for it can fail. */
export const BRIDGE = `<script>${readFileSync(path.join(__dirname, 'bridge.js'), 'utf8')}</script>`

/**
 * The title is plain text and gets escaped. Head and body go in as they are, so they must be
 * finished HTML, with any foreign text escaped beforehand.
 */
type Document = { title: string; head?: string; body: string }

/** A page in the company's faces and colours. */
export const documentOf = ({ title, head = '', body }: Document) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${escapeHtml(title)} · Velzin</title>
    <link rel="icon" href="data:,">
    <style>${STYLE}</style>
    ${head}
    ${BRIDGE}
  </head>
  <body>${body}</body>
</html>
`

/** A page of the company's web site around this content. */
export const pageShell = (title: string, content: string) =>
  documentOf({
    title,
    body: `<header><a href="/">Velzin<span>.</span></a></header>
    <main>${content}</main>
    <footer><a href="/terms">Terms</a><a href="/privacy-policy">Privacy</a></footer>`,
  })

/**
 * The body has to be a whole document, as the shell or document builder returns it. Nothing is
 * added here.
 */
export const page = (body: string, status = 200) =>
  new Reply({ status, type: 'text/html; charset=utf-8', body })

/**
 * Built anew at each call, with the status 404 beside the words. A page sent without a status
 * would count as found.
 */
export const notFound = () =>
  page(pageShell('Not found', '<h1>This page is not here</h1><p class="lead">The link may be old.</p>'), 404)

/** For an address that was signed for something else, or by nobody. */
export const forbidden = () =>
  page(
    pageShell(
      'No access',
      '<h1>This link doesn’t open anything</h1><p class="lead">It may be incomplete.</p>',
    ),
    403,
  )
