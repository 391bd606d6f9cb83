/*
 * Starts the company's services and then the app's site, prints the addresses and the numbers to
 * sign in with, and runs until a signal ends it. The company has to come first, because its
 * settings and control page go into the site's pages. With the argument "live" the site serves the
 * sources, otherwise the built app. A failure during the start ends in a printed message and exit
 * code 1.
 */
import { existsSync } from 'node:fs'
import path from 'node:path'
import { startCompany } from './company'
import { NUMBERS_TO_TRY } from './data/knownCustomers'
import { FIXED_PORTS } from './hosts'
import { laptopPages, livePages } from './laptop/laptop'
import { serveApp } from './server/serveApp'
import { serveSources } from './server/serveSources'

const root = path.dirname(__dirname)
const build = path.join(root, 'dist', 'web')
/** "npm run dev" shows the sources. Its own ports and books let it run beside "npm start". */
const isLive = process.argv.includes('live')
/**
 * Added to the ports of services, pages and app alike: the app gets 4000, or 4200 when live.
 */
const portsAbove = isLive ? 200 : 0
const APP_PORT = 4000 + portsAbove

async function main() {
  if (!isLive && !existsSync(path.join(build, 'index.html')))
    throw new Error('The app is not built yet: "npm start" builds it and then starts it.')

  // path.join drops an empty part, so the state lies in .company/state.json, or in
  // .company/live/state.json when live.
  const company = await startCompany({
    port: FIXED_PORTS.services + portsAbove,
    pagesPort: FIXED_PORTS.pages + portsAbove,
    stateFile: path.join(root, '.company', isLive ? 'live' : '', 'state.json'),
    ordersMove: true,
    onOneTimePassword: (number, code) => console.log(`  SMS to ${number}: your code is ${code}`),
    onVerificationMail: (email, link) => console.log(`  Mail to ${email}: verify your address at ${link}`),
  })
  const settings = { ...company.settings, SHOW_KIT: 'true' }
  const site = isLive
    ? await serveSources({ port: APP_PORT, pages: livePages(settings, company.controlPage) })
    : await serveApp({
        folder: build,
        port: APP_PORT,
        settings,
        pages: laptopPages(build, company.controlPage),
      })

  console.log(`
  The app                    ${site.url}
  Behind the scenes          ${company.controlPage}

  Numbers to sign in with:
${NUMBERS_TO_TRY.map(({ number, about }) => `    ${number}  ${about}`).join('\n')}

  New orders go on by themselves. Behind the scenes you move any order, and put banners on Home that open its tracker.

  The one-time password of each sign-in appears here. Ctrl+C ends everything.
`)
  const stop = () => void Promise.all([site.close(), company.close()]).then(() => process.exit(0))
  // once removes its handler after the first signal, so a second Ctrl+C ends the process even if
  // closing hangs.
  process.once('SIGINT', stop)
  process.once('SIGTERM', stop)
}

function inOneSentence(error: unknown): string {
  const { code, port, message } = error as NodeJS.ErrnoException & { port?: number }
  // Node's error for a taken port carries the port's number; other errors are told by their own
  // message.
  if (code !== 'EADDRINUSE') return message
  return `Port ${port} is taken, perhaps by this command in another window: end that program, then start again.`
}

main().catch((error: unknown) => {
  console.error(`\n${inOneSentence(error)}`)
  process.exit(1)
})
