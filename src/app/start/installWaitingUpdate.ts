import { mainStore } from '@/app/store'
import { codePushCheckForUpdate, codePushSilentUpdate } from '@/core/update/over-the-air/codePush'
import { downloadingPackage, installingUpdate, updateInstalled } from '@/core/update/over-the-air/updateSlice'
import type { InstallMode } from '@/platform/outside/updates/updates.types'

/** Asks for an update of the app's script; one that is there is installed without a word. */
export async function installWaitingUpdate(mode: InstallMode): Promise<void> {
  const { isAppNeedToUpdate } = await codePushCheckForUpdate()
  if (!isAppNeedToUpdate) return
  await codePushSilentUpdate(mainStore, downloadingPackage, installingUpdate, updateInstalled, mode)
}
