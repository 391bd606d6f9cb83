import { readFileSync } from 'node:fs'
import path from 'node:path'
import { escapeHtml } from './html'
import { documentOf } from './shell'

const STYLE = `
  body { background: #f5f7f6; -webkit-tap-highlight-color: transparent }
  button { font: inherit; color: inherit; border: 0; background: none; padding: 0; text-align: left; cursor: pointer }
  button:active, a:active { opacity: 0.7 }
  :focus-visible { outline: 2px solid #008a5e; outline-offset: 2px }
  nav { position: sticky; top: 0; z-index: 1; display: flex; align-items: center; gap: 4px; height: 52px; padding: 0 6px;
    background: #fff; box-shadow: 0 1px 6px #244c441a }
  nav b { flex: 1; font-weight: 800; color: #244c44 }
  nav button { display: grid; place-items: center; width: 44px; height: 44px; color: #244c44 }
  main { display: grid; gap: 12px; padding: 16px 16px 32px }
  section { padding: 18px; border-radius: 18px; background: #fff; box-shadow: 0 1px 3px #244c4414 }
  h1 { margin: 0 0 6px; font-size: 24px }
  h2 { margin: 0 0 12px; font-size: 17px }
  h3 { margin: 0; font-weight: 800; font-size: 15px; color: #244c44 }
  p, ul, ol { margin: 0; padding: 0; list-style: none }
  small, .soft { font-size: 13px; line-height: 1.45; color: #5c6e69 }
  .button { display: block; width: 100%; min-height: 50px; margin-top: 14px; padding: 12px 20px; border-radius: 14px;
    text-align: center; text-decoration: none; font-weight: 800; color: #fff; background: #008a5e }
  .quiet { color: #00724e; background: #e5f7f1 }
  .link { display: inline-flex; align-items: center; gap: 4px; min-height: 36px; font-weight: 800; font-size: 14px; color: #00724e; text-decoration: none }
  .row { display: flex; align-items: baseline; justify-content: space-between; gap: 16px; padding: 7px 0 }
  .row + .row { border-top: 1px solid #edf1ef }
  .notice { margin-top: 12vh; text-align: center }
  .waiting { height: 120px; border-radius: 18px; animation: waiting 1.1s ease-in-out infinite alternate; background: #e6ecea }
  @keyframes waiting { to { background: #f1f5f3 } }
`

const SIGNS = {
  Back: 'M14.5 5.5 8 12l6.5 6.5',
  Home: 'M4 11.5 12 4.5l8 7M6.5 10v9.5h11V10',
  tick: 'm5 12.75 4.75 4.75L19 7',
} as const

export const sign = (name: keyof typeof SIGNS, size = 24) =>
  `<svg width="${size}" height="${size}" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2"
    stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="${SIGNS[name]}"/></svg>`

type AppMessage =
  'EXIT' | 'EXIT_TRACKING_PAGE' | 'GO_HOME' | { type: string; fileType?: string; payload: object }

/** A button's attribute that makes it tell the app something. */
export const tells = (message: AppMessage) =>
  `data-tell="${escapeHtml(typeof message === 'string' ? message : JSON.stringify(message))}"`

const SCRIPT = path.join(__dirname, 'inApp.js')
const AGAIN = '<button class="button" data-again>Try again</button>'

/** In place of a page's content. */
export const notice = (title: string, text: string, button = AGAIN) =>
  `<section class="notice"><h1>${title}</h1><p>${text}</p>${button}</section>`

type Shell = { title: string; exit: 'EXIT' | 'EXIT_TRACKING_PAGE'; style?: string }

/** A page inside the app, before the app has said which customer is looking. */
export const inAppShell = ({ title, exit, style = '' }: Shell) =>
  documentOf({
    title,
    // The script stands in the page itself. If it were a file, the app might speak before the page listens.
    head: `<style>${STYLE}${style}</style><script>${readFileSync(SCRIPT, 'utf8')}</script>`,
    body: `<nav>
      <button ${tells(exit)} aria-label="Back">${sign('Back')}</button><b>${title}</b>
      <button ${tells('GO_HOME')} aria-label="Home">${sign('Home')}</button>
    </nav>
    <main aria-busy="true">${'<div class="waiting"></div>'.repeat(3)}</main>
    <template id="lost">${notice('No connection', 'We couldn’t load this page.')}</template>
    <template id="outside">${notice('See you in the app', 'Your orders and reports wait for you there.', '')}</template>`,
  })
