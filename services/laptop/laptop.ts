import { readFileSync } from 'node:fs'
import path from 'node:path'

/** The app's sizes grow with its window: from this width on it is shown in a phone's frame. */
const WIDE = 720

const read = (name: string) => readFileSync(path.join(__dirname, name), 'utf8')

/** Opens the page that suits the window, before this page runs anything. */
const moveOn = (condition: string, address: string) =>
  `<script>if (window === top && ${condition}) location.replace('${address}' + location.hash)</script>`

/**
 * Adds this behind the viewport tag, which gives a phone's browser the phone's width. Before that tag the window counts
 * as a wide one.
 */
const inHead = (page: string, html: string) => page.replace(/<meta name="viewport"[^>]*>/, tag => tag + html)

const laptopPage = (controlPage: string) =>
  inHead(read('laptop.html'), moveOn(`innerWidth < ${WIDE}`, '/')).replace('%CONTROL_PAGE%', controlPage)

/** The pages that a site serves to a laptop, in place of its files or beside them. */
export const laptopPages = (folder: string, controlPage: string): Record<string, () => string> => ({
  '/': () =>
    inHead(readFileSync(path.join(folder, 'index.html'), 'utf8'), moveOn(`innerWidth >= ${WIDE}`, '/laptop')),
  '/laptop': () => laptopPage(controlPage),
  '/phone': () =>
    readFileSync(path.join(folder, 'index.html'), 'utf8').replace(
      /<script src="config\.js" defer><\/script>/,
      config => `${config}<script src="phone.js" defer></script>`,
    ),
  '/phone.js': () => read('phone.js'),
})

/** The same for the bundler's own site, which writes the app's page itself: there the settings do the rest. */
export const livePages = (settings: object, controlPage: string): Record<string, string> => ({
  '/config.js': `window.patientSettings = ${JSON.stringify(settings)}
    if (location.pathname === '/phone') { ${read('phone.js')} }
    else if (window === top && innerWidth >= ${WIDE}) location.replace('/laptop' + location.hash)`,
  '/laptop': laptopPage(controlPage),
})
