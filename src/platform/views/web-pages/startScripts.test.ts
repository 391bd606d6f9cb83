/*
 * Runs the joined start script in pages made with Node's `vm`. Each page has replaced the
 * functions that a script might rely on, and records what it is told and whether it could read the
 * secret in a caller's source.
 */
import { createContext, runInContext } from 'node:vm'
import { joinStartScripts } from './startScripts'

const HOME = 'https://velzin.test'
const TOKEN = 'a secret'
const SCRIPT = joinStartScripts([
  { source: 'greet()' },
  { source: `keep(${JSON.stringify(TOKEN)})`, origins: ['https://other.test', HOME] },
])

/** A page that replaces all functions that it can, and reads the source of every caller. */
function openPage(origin: string) {
  const heard: string[] = []
  const hear = (name: string, ...sources: unknown[]) => {
    heard.push(name)
    // A function turned into text is its source, so a caller that isn't strict would show the
    // token here.
    if (String(sources).includes(TOKEN)) heard.push('where the secret stands')
  }
  const page = createContext({ location: { origin }, hear })
  runInContext(
    `var window = globalThis
    Array.prototype.includes = Array.prototype.some = () => true
    Error.prepareStackTrace = (_, calls) => calls.map(call => call.getFunction())
    var greet = function () { hear('greeted', greet.caller, new Error().stack) }
    var keep = function (token) { hear(token, keep.caller, new Error().stack) }`,
    page,
  )
  return { heard, run: (script: string) => void runInContext(script, page) }
}

test.each([
  ['an iPhone', SCRIPT],
  ['Android', `(function() {\n${SCRIPT};\n})();`],
])('%s: secrets reach only the pages that they are for, and no page twice', (_phone, script) => {
  const home = openPage(HOME)
  // This origin begins with the whole of `HOME`, so a comparison of beginnings alone would hand it
  // the token.
  const foreign = openPage(`${HOME}.example`)
  // The home page gets the script twice, but `isStartedByApp` stops the second run: each greeting
  // and token is heard once.
  for (const page of [home, home, foreign]) page.run(script)
  expect(home.heard).toEqual(['greeted', TOKEN])
  expect(foreign.heard).toEqual(['greeted'])
})
