import { spawnSync } from 'node:child_process'
import { buildForBrowser, buildEmptyApp } from './build.mjs'
import { installBrowser, installPackages, root } from './setup.mjs'

installPackages()
const browser = installBrowser()
buildForBrowser()
buildEmptyApp()
const env = { ...process.env, CHROMIUM: browser }
process.exit(
  spawnSync('npx', ['tsx', 'scripts/measureStart.ts'], { cwd: root, env, stdio: 'inherit' }).status ?? 1,
)
