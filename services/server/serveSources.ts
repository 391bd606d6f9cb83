import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:http'
import path from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { closeServer, startListening } from './service'

const root = path.join(__dirname, '..', '..')

type SourcesOptions = {
  port: number
  /** Served beside the app, by their paths. */
  pages: Record<string, string>
}

/** Serves the app from its sources: the browser shows a changed file at once. */
export async function serveSources({ port, pages }: SourcesOptions) {
  // Throws when the port is taken: the bundler would only say so, and whoever has the port would answer for it.
  const attempt = createServer()
  await startListening(attempt, port)
  await closeServer(attempt)

  const env = {
    ...process.env,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    // No phone is debugged here, so the tools for that needn't be fetched.
    EXPO_UNSTABLE_HEADLESS: '1',
    // All code in one bundle: with one for each screen, a change doesn't always reach the open page.
    EXPO_NO_METRO_LAZY: '1',
    PATIENT_PAGES: JSON.stringify(pages),
  }
  const words = ['start', '--localhost', '--port', String(port)]
  // With a terminal of its own the bundler would offer a menu for phones.
  const bundler = spawn(process.execPath, ['node_modules/expo/bin/cli', ...words], {
    cwd: root,
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  bundler.stdout.pipe(process.stdout)
  const end = once(bundler, 'exit')
  const url = `http://127.0.0.1:${port}/`
  await Promise.race([
    build(url),
    end.then(() => Promise.reject(new Error('The bundler has ended: see above.'))),
  ])
  return {
    url,
    async close() {
      bundler.kill()
      await end
    },
  }
}

/** Asks for the app as a browser would, so that the first one needn't wait. */
async function build(url: string) {
  let page: string | undefined
  while (!page) {
    await pause(200)
    page = await fetch(url).then(
      answer => answer.text(),
      () => undefined,
    )
  }
  console.log('Building the app from its sources: a minute at first, seconds later …')
  const [, script] = /<script src="([^"]+\.bundle[^"]*)"/.exec(page) ?? []
  if (script) await (await fetch(new URL(script, url))).arrayBuffer()
}
