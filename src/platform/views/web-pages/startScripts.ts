/** Runs in a page before the page's own scripts. With `origins` it runs only in pages of these origins. */
export type StartScript = { source: string; origins?: readonly string[] }

/**
 * One script that does the work of all, once in each page. A phone runs it wherever a link leads, so it has to keep
 * its secrets from the page around it:
 *
 * - It knows the page by `location.origin`, which no page can change, and by `===`, which none can replace.
 * - It is strict. A page may put a function of its own in place of one that is called here, and that function could
 *   read the source of a caller that is not.
 */
export const joinStartScripts = (scripts: readonly StartScript[]) => `'use strict';
if (!window.isStartedByApp) {
  window.isStartedByApp = true;
  ${scripts.map(onlyWhereItBelongs).join('\n  ')}
}`

const onlyWhereItBelongs = ({ source, origins }: StartScript) =>
  origins ? `if (${origins.map(isHere).join(' || ')}) { ${source} }` : `{ ${source} }`

const isHere = (origin: string) => `location.origin === ${JSON.stringify(origin)}`
