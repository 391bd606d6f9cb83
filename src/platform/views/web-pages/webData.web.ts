import type { WebData } from './webData.types'

/** In a browser only a site's own pages can delete the site's data. */
export const webData: WebData = { clear: async () => undefined }
