/*
 * Runs the lint script in a throwaway project and checks its exit status and output over three
 * runs. All runs share one folder, so each reads the cache that the run before it wrote, and their
 * order matters.
 */
import { spawnSync } from 'node:child_process'
import { mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

const root = path.join(__dirname, '..')
const project = mkdtempSync(path.join(tmpdir(), 'lint-'))
afterAll(() => rmSync(project, { recursive: true, force: true }))

function lintWith(files: Record<string, string>) {
  for (const [name, text] of Object.entries(files)) writeFileSync(path.join(project, name), text)
  const script = path.join(__dirname, 'lint.mjs')
  const { status, stdout } = spawnSync(process.execPath, [script], { cwd: project, encoding: 'utf8' })
  return { status, stdout }
}

test('a file that passed fails when a change in another one makes it wrong, and on each run after', () => {
  symlinkSync(path.join(root, 'node_modules'), path.join(project, 'node_modules'))
  const sound = {
    'eslint.config.js': `module.exports = require(${JSON.stringify(path.join(root, 'eslint.config.js'))})`,
    'package-lock.json': '{}',
    'tsconfig.json': '{ "compilerOptions": { "lib": ["es2022"], "types": [] } }',
    'save.ts': 'export function save() {}',
    'caller.ts': "import { save } from './save'\nsave()",
  }
  expect(lintWith(sound)).toEqual({ status: 0, stdout: '' })

  const failure = { status: 1, stdout: expect.stringMatching(/caller\.ts.*no-floating-promises/s) }
  // Only `save.ts` changes, so the cache still lists `caller.ts` as passed. The rules that look
  // across files must find the fault.
  expect(lintWith({ 'save.ts': 'export async function save() {}' })).toEqual(failure)
  // Nothing changes here. `caller.ts` must fail again, since a failed file isn't kept among the
  // passed ones.
  expect(lintWith({})).toEqual(failure)
})
