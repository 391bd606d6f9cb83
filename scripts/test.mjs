import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import path from 'node:path'
import { makeFonts } from './build.mjs'
import { installBrowsers, installPackages, root } from './setup.mjs'

installPackages()
installBrowsers()
makeFonts()
const results = path.join(root, 'test-results')

/** Runs a command to its end; what it printed is shown when it failed, or when it is wanted anyway. */
function run(title, command, env = {}) {
  const startedAt = Date.now()
  return new Promise(resolve => {
    const child = spawn(command, { cwd: root, shell: true, env: { ...process.env, ...env } })
    let output = ''
    child.stdout.on('data', data => (output += data))
    child.stderr.on('data', data => (output += data))
    child.on('close', status => {
      const seconds = ((Date.now() - startedAt) / 1000).toFixed(0)
      console.log(`${status === 0 ? 'ok    ' : 'FAILED'}  ${title} (${seconds} s)`)
      if (status !== 0) console.log(output)
      resolve(status === 0)
    })
  })
}

function readResults(name) {
  try {
    return JSON.parse(readFileSync(path.join(results, name), 'utf8'))
  } catch {
    return undefined // The run broke before it could report.
  }
}

rmSync(results, { recursive: true, force: true })
mkdirSync(results)
const oneCore = [
  run('types', 'npx tsc --noEmit'),
  run('types of the phones', 'npx tsc -p tsconfig.phones.json'),
  run('lint', 'npx eslint --max-warnings 0 .'),
  run('format', 'npx prettier --check .'),
]
// The journeys want the other cores for themselves.
const checks = await Promise.all([
  run('unit and screen tests', 'npx jest --json --outputFile=test-results/unit.json'),
  run('browser build', 'node scripts/build.mjs web'),
])
const isBuilt = checks.at(-1)
checks.push(
  await run('phone walk', 'npx jest -c walk/jest.config.js --json --outputFile=test-results/walk.json'),
)
if (isBuilt) checks.push(await run('journeys', 'npx playwright test'))
checks.push(...(await Promise.all(oneCore)))

const inJest = count => (readResults('unit.json')?.[count] ?? 0) + (readResults('walk.json')?.[count] ?? 0)
const journeys = readResults('journeys.json')?.stats
const passed = inJest('numPassedTests') + (journeys?.expected ?? 0) + (journeys?.flaky ?? 0)
const failed = inJest('numFailedTests') + (journeys?.unexpected ?? 0)
console.log(`\n${passed} passed, ${failed} failed`)
process.exit(checks.every(Boolean) ? 0 : 1)
