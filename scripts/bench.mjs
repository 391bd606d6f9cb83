import { spawnSync } from 'node:child_process'
import { buildForBrowser, buildEmptyApp } from './build.mjs'
import { installBrowsers, installPackages, root } from './setup.mjs'

installPackages()
installBrowsers()
buildForBrowser()
buildEmptyApp()
const env = { ...process.env }
process.exit(
  spawnSync('npx', ['tsx', 'scripts/measureStart.ts'], { cwd: root, env, stdio: 'inherit' }).status ?? 1,
)
