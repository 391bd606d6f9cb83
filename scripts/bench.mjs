import { spawnSync } from 'node:child_process'
import { buildEmptyApp, buildForBrowser, makeFonts } from './build.mjs'
import { installBrowsers, installPackages, root } from './setup.mjs'

installPackages()
installBrowsers()
// PATIENT_BUILD names the folder of another build to measure.
if (process.env.PATIENT_BUILD) makeFonts()
else buildForBrowser()
buildEmptyApp()

const subjects = process.argv.slice(2)
const words = ['playwright', 'test', '--config', 'bench', ...subjects]
process.exit(spawnSync('npx', words, { cwd: root, stdio: 'inherit' }).status ?? 1)
