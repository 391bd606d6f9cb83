import { spawn } from 'node:child_process'
import { buildForBrowser, preparePublicFiles } from './build.mjs'
import { installPackages, root } from './setup.mjs'

// "live" shows the sources as they are just now, in place of a build.
const words = process.argv.slice(2)

installPackages()
if (words.includes('live')) preparePublicFiles()
else buildForBrowser()

// Starts the company directly, without a shell or a package runner, so that signals reach it.
const company = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts', ...words], {
  cwd: root,
  stdio: 'inherit',
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => company.kill(signal))
company.on('exit', code => process.exit(code ?? 0))
