import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import {
  copyFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import path from 'node:path'
import { fileURLToPath } from 'node:url'
import { giveUp, installPackages, root } from './setup.mjs'

const SOURCES = [
  'src',
  'public',
  'assets',
  'plugins',
  'scripts/build.mjs',
  'scripts/importCode.js',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'settings.json',
  'tsconfig.json',
  'package-lock.json',
]
/** Tests with their support, and the bundler's own log. */
const NOT_BUILT = /\.test\.tsx?$|\b__mocks__\b|^src.testing\b|\.expo\b/

const expo = (...words) => expoIn(root, ...words)

function expoIn(folder, ...words) {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  const result = spawnSync('npx', ['expo', ...words], { cwd: folder, env, encoding: 'utf8' })
  if (result.status !== 0) {
    console.error(result.stdout + result.stderr)
    giveUp(`The build failed: "expo ${words.join(' ')}" says why above.`)
  }
}

const filesBelow = place =>
  statSync(place).isDirectory()
    ? readdirSync(place).flatMap(name => filesBelow(path.join(place, name)))
    : [place]

/** Changes whenever a file of the build changes. */
function digestOf(sources) {
  const digest = createHash('sha256')
  const places = sources.map(name => path.join(root, name)).filter(existsSync)
  const files = places.flatMap(filesBelow).filter(file => !NOT_BUILT.test(path.relative(root, file)))
  for (const file of files) digest.update(file).update(readFileSync(file))
  return digest.digest('hex')
}

/** Copies of the font files under the names that the app's styles use. */
function makeFonts() {
  const { status } = spawnSync(process.execPath, ['scripts/fonts.mjs'], { cwd: root, stdio: 'inherit' })
  if (status !== 0) giveUp('The fonts could not be made: see above.')
}

/** Builds a project for the browser into dist/<name>. If its sources haven't changed, nothing happens. */
function buildPage({ name, what, project, sources }) {
  const folder = path.join(root, 'dist', name)
  const mark = `${folder}.built-from`
  const digest = digestOf(sources)
  if (existsSync(mark) && readFileSync(mark, 'utf8') === digest) return
  console.log(`Building ${what} for the browser …`)
  // The old build stays in use until the new one is complete.
  const next = `${folder}.${process.pid}`
  expoIn(path.join(root, project), 'export', '-p', 'web', '--output-dir', next)
  rmSync(mark, { force: true })
  rmSync(folder, { recursive: true, force: true })
  renameSync(next, folder)
  writeFileSync(mark, digest)
}

/** A part of the PDF library runs in a thread of its own, and has to be a separate file. */
const copyPdfWorker = () =>
  copyFileSync(
    path.join(root, 'node_modules/pdfjs-dist/build/pdf.worker.min.mjs'),
    path.join(root, 'public/pdf.worker.js'),
  )

/** What the browser fetches beside the app's code. */
export function preparePublicFiles() {
  makeFonts()
  copyPdfWorker()
}

export function buildForBrowser() {
  preparePublicFiles()
  buildPage({ name: 'web', what: 'the app', project: '.', sources: SOURCES })
}

/** The smallest possible app with the same libraries. The start of the real app is compared with it. */
export function buildEmptyApp() {
  const project = 'bench/empty-app'
  buildPage({ name: 'empty', what: 'an empty app', project, sources: [project, 'package-lock.json'] })
}

/** Both phone bundles as Hermes bytecode, and the native projects around them. */
function buildForPhones() {
  makeFonts()
  for (const phone of ['android', 'ios']) {
    console.log(`Building the ${phone} bundle …`)
    // Otherwise Metro would use settings of an earlier build from its cache.
    const fresh = process.env.PATIENT_RELEASE === '1' ? ['--clear'] : []
    expo('export', '-p', phone, '--output-dir', `dist/${phone}`, ...fresh)
    const bundles = filesBelow(path.join(root, 'dist', phone)).filter(file => file.endsWith('.hbc'))
    if (bundles.length === 0) giveUp(`The ${phone} build holds no bytecode.`)
  }
  console.log('Generating the native projects …')
  expo('prebuild', '--no-install', '--clean')
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  installPackages()
  if (process.argv[2] === 'phones') buildForPhones()
  else buildForBrowser()
}
