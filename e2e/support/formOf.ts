import type { LoggedRequest } from '../../services/server/requestLog'

/** The texts of a form that the company received, by name. */
export const formOf = (request?: LoggedRequest) =>
  Object.fromEntries(request?.parts?.map(({ name, text }) => [name, text]) ?? [])
