/*
 * Makes UUIDs with `expo-crypto`, at once and without a promise.
 */
import { randomUUID } from 'expo-crypto'
import type { Random } from './random.types'

export const random: Random = { uuid: () => randomUUID() }
