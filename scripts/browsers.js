const { existsSync } = require('node:fs')
const { homedir } = require('node:os')
const path = require('node:path')

const onPath = name => (process.env.PATH ?? '').split(path.delimiter).map(folder => path.join(folder, name))
const onMac = name =>
  ['/', homedir()].map(folder => path.join(folder, `Applications/${name}.app/Contents/MacOS/${name}`))

const SHELLS = ['chromium-headless-shell', 'chrome-headless-shell'].flatMap(onPath)
const FULL_BROWSERS = [
  ...['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'].flatMap(onPath),
  ...['Chromium', 'Google Chrome'].flatMap(onMac),
]

/**
 * The headless shell runs a journey in half the time, but can't show notifications. If there is no shell, the full
 * browser does both jobs. If CHROMIUM names a browser, it is used before all others.
 */
function findBrowsers() {
  const named = process.env.CHROMIUM
  const full = named && !/headless.shell/.test(named) ? named : FULL_BROWSERS.find(existsSync)
  return { full, quick: named || SHELLS.find(existsSync) || full }
}

module.exports = { findBrowsers }
