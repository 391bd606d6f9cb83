import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import path from 'node:path'
import { makeFonts } from './build.mjs'
import { installBrowsers, installPackages, root } from './setup.mjs'

installPackages()
installBrowsers()
makeFonts()
const results = path.join(root, 'test-results')

/** Runs a command to its end; what it printed is shown when it failed. */
function run(title, command) {
  const startedAt = Date.now()
  return new Promise(resolve => {
    const child = spawn(command, { cwd: root, shell: true })
    let output = ''
    child.stdout.on('data', data => (output += data))
    child.stderr.on('data', data => (output += data))
    child.on('close', status => {
      const seconds = ((Date.now() - startedAt) / 1000).toFixed(0)
      console.log(`${status === 0 ? 'ok    ' : 'FAILED'}  ${title} (${seconds} s)`)
      if (status !== 0) {
        console.log(output)
        process.exitCode = 1
      }
      resolve(status === 0)
    })
  })
}

async function inTurn(steps) {
  for (const [title, command] of Object.entries(steps)) await run(title, command)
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
// Three lanes side by side, each taking its steps in turn. The journeys take longest and have most of the cores; more
// workers for Jest would each compile the same files on a first run. All at once, the steps would run out of memory.
const jest = name => `npm run ${name} -- --maxWorkers=30% --json --outputFile=test-results/${name}.json`
await Promise.all([
  (async () => {
    if (await run('browser build', 'npm run build')) await run('journeys', 'npm run journeys')
  })(),
  inTurn({ 'unit and screen tests': jest('unit') }),
  inTurn({
    types: 'npm run types',
    lint: 'npm run lint',
    format: 'npm run format',
    'phone walk': jest('walk'),
  }),
])

const inJest = count => (readResults('unit.json')?.[count] ?? 0) + (readResults('walk.json')?.[count] ?? 0)
const journeys = readResults('journeys.json')?.stats
const passed = inJest('numPassedTests') + (journeys?.expected ?? 0) + (journeys?.flaky ?? 0)
const failed = inJest('numFailedTests') + (journeys?.unexpected ?? 0)
console.log(`\n${passed} passed, ${failed} failed`)
