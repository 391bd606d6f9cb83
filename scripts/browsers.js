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
 * The headless shell runs a journey in half the time, but shows no notifications. Where there is none, the full
 * browser is the quick one too. One that CHROMIUM names goes before those found.
 */
function findBrowsers() {
  const named = process.env.CHROMIUM
  const full = named && !/headless.shell/.test(named) ? named : FULL_BROWSERS.find(existsSync)
  return { full, quick: named || SHELLS.find(existsSync) || full }
}

module.exports = { findBrowsers }
