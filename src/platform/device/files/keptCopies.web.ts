import { origins } from './downloads.web'
import { downloadsOnTheWay } from './downloadsOnTheWay'
import { withdrawAddresses } from './fileAddresses.web'
import type { KeptCopies } from './keptCopies.types'

/** A browser keeps and drops its copies by its own rules. */
export const keptCopies: KeptCopies = {
  async clear() {
    downloadsOnTheWay.cancel()
    origins.clear()
    withdrawAddresses()
  },
}
