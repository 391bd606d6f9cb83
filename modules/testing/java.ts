import { execFileSync, spawnSync } from 'node:child_process'
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

/** Developers who build for Android have Java. Others don't need it. */
export const testWithJava = spawnSync('javac', ['-version']).status === 0 ? test : test.skip

const sourcesBelow = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.java'))
    .map(name => path.join(folder, name))

/**
 * Compiles the folders: our own Java, and small stand-ins for the classes of Android and the libraries. Then it runs a
 * class, and returns the output.
 */
export function runJava(folders: string[], mainClass: string): string {
  const classes = mkdtempSync(path.join(tmpdir(), 'java-'))
  const options = { encoding: 'utf8', stdio: 'pipe' } as const
  try {
    // Android's own builds can always read Java 11.
    execFileSync('javac', ['--release', '11', '-d', classes, ...folders.flatMap(sourcesBelow)], options)
    return execFileSync('java', ['-cp', classes, mainClass], { ...options, timeout: 30_000 })
  } finally {
    rmSync(classes, { recursive: true, force: true })
  }
}
