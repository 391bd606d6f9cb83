import { mainStore } from '@/app/store'
import { codePushCheckForUpdate, codePushSilentUpdate } from '@/core/update/over-the-air/codePush'
import { downloadingPackage, installingUpdate, updateInstalled } from '@/core/update/over-the-air/updateSlice'
import type { InstallMode } from '@/platform/outside/updates/updates.types'

/** Asks for an update of the app's script, and installs it without asking the customer. */
export async function installWaitingUpdate(mode: InstallMode): Promise<void> {
  const { isAppNeedToUpdate } = await codePushCheckForUpdate()
  if (!isAppNeedToUpdate) return
  await codePushSilentUpdate(mainStore, downloadingPackage, installingUpdate, updateInstalled, mode)
}
