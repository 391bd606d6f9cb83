import { spawnSync } from 'node:child_process'
import { buildEmptyApp } from './build.mjs'
import { installPackages, root } from './setup.mjs'

installPackages()
buildEmptyApp()

const subjects = process.argv.slice(2)
const words = ['playwright', 'test', '--config', 'bench', ...subjects]
process.exit(spawnSync('npx', words, { cwd: root, stdio: 'inherit' }).status ?? 1)
