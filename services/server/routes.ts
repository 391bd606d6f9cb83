/*
 * Turns a list of routes into one function that answers requests. Host and path are matched before
 * the method, which tells a 404 from a 405. The route gets the request and the decoded texts from
 * its path; a plain result becomes JSON with 200, a Reply brings its own answer, and a thrown
 * Refusal gives its status and body.
 */
import { type Answer, astray, type CompanyRequest, jsonAnswer, Refusal, Reply, type Route } from './exchange'

const trimSlash = (path: string) => path.replace(/\/+$/, '') || '/'

function toPattern(path: string) {
  const source = trimSlash(path)
    .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    .replaceAll(':', '([^/]+)')
    .replaceAll('\\*', '(.*)')
  return new RegExp(`^${source}$`)
}

/** Finds the route of a request, and makes an answer of its result or its error. */
export function createRouter(routes: Route[]) {
  const known = routes.map(route => ({ ...route, pattern: toPattern(route.path) }))

  return async function answer(request: CompanyRequest): Promise<Answer> {
    const path = trimSlash(request.path)
    const here = known.filter(route => route.host === request.host && route.pattern.test(path))
    // If several routes fit, the first in the list wins.
    const route = here.find(({ method }) => method === request.method)
    if (here.length === 0) return nothingHere(request)
    if (!route) return astray(jsonAnswer(405, { detail: `Method "${request.method}" not allowed.` }))
    try {
      const values = (route.pattern.exec(path) ?? []).slice(1).map(decodeURIComponent)
      const result: unknown = await route.respond(request, ...values)
      return result instanceof Reply ? result.answer : jsonAnswer(200, result)
    } catch (error) {
      if (error instanceof Refusal) return jsonAnswer(error.status, error.body)
      // decodeURIComponent throws this for a malformed sequence such as "%E0".
      if (error instanceof URIError) return nothingHere(request)
      throw error
    }
  }
}

const nothingHere = ({ host, method, path }: CompanyRequest) =>
  astray(jsonAnswer(404, { detail: `The local company has nothing at ${host} ${method} ${path}.` }))
