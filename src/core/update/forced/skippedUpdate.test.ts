/*
 * Checks how long a skipped update holds and that unusable records are cleared away. The tests
 * pass in the time instead of waiting for it, and they share one storage key.
 */
import { fastStorage } from '@/core/store/fastStorage'
import { StorageKeys } from '@/core/store/storageKeys'
import { isUpdateSkipped, storeSkippedUpdate } from '@/core/update/forced/skippedUpdate'

const HOUR_MS = 60 * 60 * 1_000
const SKIPPED_AT = Date.UTC(2025, 0, 1)

test('a skip holds for a day and is then forgotten', async () => {
  await storeSkippedUpdate(SKIPPED_AT)
  // The record expires at exactly this moment, which still counts as skipped.
  expect(await isUpdateSkipped(SKIPPED_AT + 24 * HOUR_MS)).toBe(true)
  expect(await isUpdateSkipped(SKIPPED_AT + 25 * HOUR_MS)).toBe(false)
  // The skip is deleted, so it doesn't come back if the clock is set back.
  expect(await isUpdateSkipped(SKIPPED_AT)).toBe(false)
})

// The last two rows are valid JSON, but without a numeric `expiresAt` they count as long expired.
test.each(['not JSON', 'null', '[]', '{"value":true}', '{"expiresAt":"never"}'])(
  'a stored %s is no skip and is removed',
  async text => {
    await fastStorage.setItem(StorageKeys.SKIP_UPDATE, text)
    expect(await isUpdateSkipped(SKIPPED_AT)).toBe(false)
    expect(await fastStorage.getItem(StorageKeys.SKIP_UPDATE)).toBeUndefined()
  },
)
