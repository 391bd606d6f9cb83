import { execFileSync } from 'node:child_process'
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

const SOURCES = ['app.config.ts', 'settings.json', 'package.json', 'tsconfig.json', 'plugins', 'assets']
const root = path.join(__dirname, '..')
let project: string

// A copy, since a developer may be working in the generated folders.
beforeAll(() => {
  project = mkdtempSync(path.join(tmpdir(), 'native-projects-'))
  for (const name of SOURCES) cpSync(path.join(root, name), path.join(project, name), { recursive: true })
  symlinkSync(path.join(root, 'node_modules'), path.join(project, 'node_modules'))
  const keys = { BUGSNAG_KEY: 'crash-key', CLEVERTAP_ACCOUNT_ID: 'message-account' }
  execFileSync('npx', ['expo', 'prebuild', '--no-install'], {
    cwd: project,
    stdio: 'pipe',
    env: { ...process.env, ...keys, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  })
}, 120_000)

afterAll(() => rmSync(project, { recursive: true, force: true }))

/** The only generated file of that name. */
function read(name: string): string {
  const found = ['android/app/src/main', 'ios']
    .flatMap(folder => readdirSync(path.join(project, folder), { recursive: true, withFileTypes: true }))
    .filter(file => file.name === name)
  expect(found).toHaveLength(1)
  return readFileSync(path.join(found[0]!.parentPath, name), 'utf8')
}

test('both phones start the component that the app registers', () => {
  const registered = /register\('(\w+)'/.exec(readFileSync(path.join(root, 'index.ts'), 'utf8'))?.[1]
  expect(read('MainActivity.kt')).toContain(`getMainComponentName(): String = "${registered}"`)
  expect(read('AppDelegate.swift')).toContain(`withModuleName: "${registered}"`)
})

test('both phones tell whether the chat app is there', () => {
  expect(read('AndroidManifest.xml')).toContain('<data android:scheme="whatsapp"/>')
  expect(read('Info.plist')).toContain('<string>whatsapp</string>')
})

test.each(['crash-key', 'message-account'])('both phones know the %s', key => {
  expect(read('AndroidManifest.xml')).toContain(key)
  expect(read('Info.plist')).toContain(key)
})
