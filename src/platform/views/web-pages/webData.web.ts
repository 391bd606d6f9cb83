import type { WebData } from './webData.types'

/** A browser lets only a site's own pages touch what it keeps. */
export const webData: WebData = { clear: async () => undefined }
