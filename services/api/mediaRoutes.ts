/*
 * Serves the album's pictures by request path as SVG that may be cached for an hour, and answers
 * 404 for a path without a picture.
 */
import { findPicture } from '../pictures/album'
import { astray, jsonAnswer, Reply, type Route } from '../server/exchange'

export const mediaRoutes = (): Route[] => [
  {
    host: 'MEDIA_HOST',
    method: 'GET',
    path: '/*',
    respond({ path }) {
      const body = findPicture(path)
      if (!body) return new Reply(astray(jsonAnswer(404, { detail: `There is no picture ${path}.` })))
      return new Reply({
        status: 200,
        type: 'image/svg+xml',
        body,
        headers: { 'cache-control': 'public, max-age=3600' },
      })
    },
  },
]
