import type { KeptCopies } from './keptCopies.types'

/** A browser keeps them, and forgets them with the page or by its own rules. */
export const keptCopies: KeptCopies = { clear: async () => undefined }
