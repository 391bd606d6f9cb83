import { spawn } from 'node:child_process'
import { buildForBrowser } from './build.mjs'
import { installPackages, root } from './setup.mjs'

installPackages()
buildForBrowser()

// Starts the company directly, without a shell or a package runner, so that signals reach it.
const company = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
  cwd: root,
  stdio: 'inherit',
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => company.kill(signal))
company.on('exit', code => process.exit(code ?? 0))
