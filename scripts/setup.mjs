import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { fileURLToPath } from 'node:url'
import { findBrowsers } from './browsers.js'

export const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)))

/** Ends the command with one sentence that says what to do. */
export function giveUp(sentence) {
  console.error(`\n${sentence}`)
  process.exit(1)
}

/** Installs the packages of the lock file, unless that was done already for the same lock file. */
export function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(path.join(root, 'package-lock.json')))
    .digest('hex')
  const mark = path.join(root, 'node_modules', '.installed-for')
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return
  console.log('Installing packages (about a minute) …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0)
    giveUp('The packages could not be installed: see the lines above, then run the command again.')
  writeFileSync(mark, lock)
}

/** Finds the browsers for the journeys. On Debian it installs the missing ones, if it may. */
export function installBrowsers() {
  const { full, quick } = findBrowsers()
  // Some systems don't offer the shell, and the journeys run without it. So this asks for it only once.
  const asked = path.join(root, '.cache', 'asked-for-headless-shell')
  const missing = []
  if (!full) missing.push('chromium')
  if (quick === full && !process.env.CHROMIUM && !existsSync(asked)) missing.push('chromium-headless-shell')

  if (missing.length > 0 && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log(`Installing ${missing.join(' and ')} …`)
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    const apt = (...words) => spawnSync('apt-get', ['-qq', ...words], { stdio: 'ignore', env })
    apt('update')
    for (const name of missing) apt('install', '-y', name)
    mkdirSync(path.dirname(asked), { recursive: true })
    writeFileSync(asked, '')
  }
  if (!findBrowsers().full)
    giveUp(
      'The journeys need Chromium or Chrome: install one ("sudo apt-get install chromium") or name it in CHROMIUM.',
    )
}
