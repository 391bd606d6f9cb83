import { parseJson } from '@/core/json'
import { isRecord } from '@/core/plainObjects'
import { fastStorage } from '@/core/store/fastStorage'
import { StorageKeys } from '@/core/store/storageKeys'

const SKIP_LASTS_MS = 24 * 60 * 60 * 1_000

/** "Skip for now" keeps the forced update away for a day, also over a restart. */
export async function storeSkippedUpdate(now = Date.now()): Promise<void> {
  const record = { value: true, expiresAt: now + SKIP_LASTS_MS }
  await fastStorage.setItem(StorageKeys.SKIP_UPDATE, JSON.stringify(record))
}

/** Removes a record that has run out or can't be read. */
export async function isUpdateSkipped(now = Date.now()): Promise<boolean> {
  const text = await fastStorage.getItem(StorageKeys.SKIP_UPDATE)
  if (!text) return false
  const isSkipped = expiryOf(text) >= now
  if (!isSkipped) await fastStorage.removeItem(StorageKeys.SKIP_UPDATE)
  return isSkipped
}

function expiryOf(text: string): number {
  const record = parseJson(text)
  return isRecord(record) && typeof record.expiresAt === 'number' ? record.expiresAt : -Infinity
}
