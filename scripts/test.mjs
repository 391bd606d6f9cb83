import { spawn, spawnSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import path from 'node:path'
import { installPackages, root } from './setup.mjs'

installPackages()
const results = path.join(root, 'test-results')
const failedSteps = []

/** Runs a command to its end. If it fails, its output is shown. */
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
        failedSteps.push(title)
        process.exitCode = 1
      }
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

// Uses few workers, since on a first run each of them compiles the same files.
const jest = name => `npm run ${name} -- --maxWorkers=30% --json --outputFile=test-results/${name}.json`
const waiting = [
  ['phone walk', jest('walk')],
  ['types', 'npm run types'],
  ['lint', 'npm run lint'],
  ['unit and screen tests', jest('unit')],
  ['format', 'npm run format'],
]

async function runWaiting() {
  while (waiting.length > 0) await run(...waiting.shift())
}

// While all other steps run, a good journey may fail once. Such journeys get a second try, and are named at the end.
const runJourneys = () => run('journeys', 'npm run journeys -- --retries=1')

// Three steps at a time keep the processor busy. More would only need more memory, up to 2 GB each.
await Promise.all([runJourneys().then(runWaiting), runWaiting(), runWaiting()])

const inJest = count => (readResults('unit.json')?.[count] ?? 0) + (readResults('walk.json')?.[count] ?? 0)
const journeys = readResults('journeys.json')
const { expected = 0, flaky = 0, unexpected = 0 } = journeys?.stats ?? {}
console.log(
  `\n${inJest('numPassedTests') + expected + flaky} passed, ${inJest('numFailedTests') + unexpected} failed`,
)
const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)]
for (const { file, line, title, tests } of specsOf(journeys ?? {}))
  if (tests.some(({ status }) => status === 'flaky'))
    console.log(`at the second try: ${file}:${line} ${title}`)
if (spawnSync('javac', ['-version']).status !== 0)
  console.log('not tested: Android’s own code, as there is no JDK')
// Types, lint and builds have no tests to count.
if (failedSteps.length > 0) console.log(`FAILED: ${failedSteps.join(', ')}`)
