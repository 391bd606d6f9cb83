/*
 * Remembers in the storage which version ran last and compares it with the running one.
 * `isAppUpdated` must be asked before `updateAppVersion`, which overwrites what it compares with.
 */
import { settings } from '@/core/settings'
import { fastStorage } from '@/core/store/fastStorage'
import { StorageKeys } from '@/core/store/storageKeys'
import { compareVersions } from '@/core/update/compareVersions'

/** Whether this version runs for the first time. */
export async function isAppUpdated(): Promise<boolean> {
  const lastVersion = await fastStorage.getItem(StorageKeys.APP_VERSION)
  // With nothing stored every comparison is false, so a first start also counts as updated.
  return !compareVersions(lastVersion ?? undefined, '=', settings.APP_VERSION)
}

export async function updateAppVersion(): Promise<void> {
  await fastStorage.setItem(StorageKeys.APP_VERSION, settings.APP_VERSION)
}
