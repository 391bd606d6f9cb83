import { spawn } from 'node:child_process'
import { buildForBrowser } from './build.mjs'
import { installPackages, root } from './setup.mjs'

installPackages()
buildForBrowser()

// Without a shell or a package runner between: a signal has to reach the company itself.
const company = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
  cwd: root,
  stdio: 'inherit',
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => company.kill(signal))
company.on('exit', code => process.exit(code ?? 0))
