/*
 * Makes UUIDs with `crypto.randomUUID`, which browsers offer only in secure contexts.
 */
import type { Random } from './random.types'

export const random: Random = { uuid: () => crypto.randomUUID() }
