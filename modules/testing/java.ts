import { execFileSync, spawnSync } from 'node:child_process'
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

/** Whoever builds for Android has Java; others can do without. */
export const testWithJava = spawnSync('javac', ['-version']).status === 0 ? test : test.skip

const sourcesBelow = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.java'))
    .map(name => path.join(folder, name))

/**
 * Compiles what lies in the folders, our own Java beside small stand-ins for the classes that Android and the
 * libraries give it, and runs a class of it. The answer is what it prints.
 */
export function runJava(folders: string[], mainClass: string): string {
  const classes = mkdtempSync(path.join(tmpdir(), 'java-'))
  const options = { encoding: 'utf8', stdio: 'pipe' } as const
  try {
    // Java 11 is what Android's own builds are sure to take.
    execFileSync('javac', ['--release', '11', '-d', classes, ...folders.flatMap(sourcesBelow)], options)
    return execFileSync('java', ['-cp', classes, mainClass], { ...options, timeout: 30_000 })
  } finally {
    rmSync(classes, { recursive: true, force: true })
  }
}
