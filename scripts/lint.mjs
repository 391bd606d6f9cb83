import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { ESLint } from 'eslint'

// ESLint's own cache looks only at a file's own text. Suppose a function in another file now returns a promise: the
// cache would still pass the old call. So here a file that passed skips only those rules that look at this file alone.
// Node's flags in package.json are for the syntax trees. With Node's defaults, clearing them away takes a fifth of the
// time.
const CACHE = '.cache/lint.json'
const SETUP = ['eslint.config.js', 'package-lock.json']
const CODE = /\.(json|[cm]?[jt]sx?)$/
const NEVER_IMPORTED = /\.(test|spec|bench)\.tsx?$/

const eslint = new ESLint()

async function codeBelow(folder) {
  const found = readdirSync(folder, { withFileTypes: true }).map(async entry => {
    const file = path.resolve(folder, entry.name)
    if (!entry.isDirectory()) return CODE.test(file) ? file : []
    return (await eslint.isPathIgnored(path.join(file, 'any.js'))) ? [] : codeBelow(file)
  })
  return (await Promise.all(found)).flat()
}

const digestOf = files =>
  files
    .reduce((digest, file) => digest.update(file).update(readFileSync(file)), createHash('md5'))
    .digest('hex')

async function lintAcrossFiles(files) {
  const { plugins } = await eslint.calculateConfigForFile('any.ts')
  const typed = Object.entries(plugins['@typescript-eslint'].rules)
    .filter(([, rule]) => rule.meta.docs.requiresTypeChecking)
    .map(([name]) => `@typescript-eslint/${name}`)
  const ruleFilter = ({ ruleId }) => ruleId.startsWith('import/') || typed.includes(ruleId)
  return lint(new ESLint({ ruleFilter }), files)
}

// Without files ESLint would lint the whole folder.
const lint = (linter, files) => (files.length > 0 ? linter.lintFiles(files) : [])

const code = await codeBelow('.')
const now = {
  setup: digestOf(SETUP),
  imported: digestOf(code.filter(file => !NEVER_IMPORTED.test(file))),
  passed: {},
}
const last = existsSync(CACHE) ? JSON.parse(readFileSync(CACHE, 'utf8')) : {}
const changed = []
const unchanged = []
for (const file of code) {
  if (await eslint.isPathIgnored(file)) continue
  now.passed[file] = digestOf([file])
  if (last.setup === now.setup && last.passed[file] === now.passed[file]) unchanged.push(file)
  else changed.push(file)
}

const results = [
  ...(await lint(eslint, changed)),
  ...(last.imported === now.imported ? [] : await lintAcrossFiles(unchanged)),
]
const failures = results.filter(({ messages }) => messages.length > 0)
for (const { filePath } of failures) delete now.passed[filePath]
mkdirSync(path.dirname(CACHE), { recursive: true })
writeFileSync(CACHE, JSON.stringify(now))

if (failures.length > 0) {
  const report = await (await eslint.loadFormatter()).format(failures)
  // This script takes no options.
  console.log(report.replace('the `--fix` option', '`npx eslint --fix FILE`'))
  process.exitCode = 1
}
