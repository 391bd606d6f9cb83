import type { UnknownAction } from '@reduxjs/toolkit'
import type { UpdateReport } from '@/core/update/over-the-air/updateSlice'
import { updates } from '@/platform/outside/updates/updates'
import { UPDATE_STATUS, type InstallMode, type UpdateStatus } from '@/platform/outside/updates/updates.types'

type UpdateCheck = { isAppNeedToUpdate: boolean; isMandatory: boolean; appVersion: string | null }

type Store = { dispatch(action: UnknownAction): unknown }
type Step = (report: UpdateReport) => UnknownAction

const ROLLBACK_RETRY = { delayHours: 12, maxAttempts: 10 }

/** Never rejects: a check that fails reports no update. */
export async function codePushCheckForUpdate(): Promise<UpdateCheck> {
  const found = await updates.check().catch(() => undefined)
  if (!found || found.isPending || found.failedInstall)
    return { isAppNeedToUpdate: false, isMandatory: false, appVersion: null }
  return { isAppNeedToUpdate: true, isMandatory: found.isMandatory, appVersion: found.appVersion }
}

const reportTo = (store: Store, steps: Partial<Record<UpdateStatus, Step>>) => (status: UpdateStatus) => {
  const step = steps[status]
  if (step) store.dispatch(step({ status }))
}

/**
 * Installs the waiting update without asking. It doesn't report the end: while the status is "installing", the home
 * page offers a restart.
 */
export async function codePushSilentUpdate(
  store: Store,
  downloadingPackage: Step,
  installingUpdate: Step,
  _updateInstalled: Step,
  mode: InstallMode = 'nextResume',
): Promise<void> {
  const onStatus = reportTo(store, {
    [UPDATE_STATUS.downloading]: downloadingPackage,
    [UPDATE_STATUS.installing]: installingUpdate,
  })
  await updates.install({ mode, rollbackRetry: ROLLBACK_RETRY, onStatus }).catch(() => undefined)
}

/**
 * The app doesn't use this at present.
 * Asks the user with the update service's own dialog, then installs at once.
 */
export async function codePushMandatoryUpdate(
  store: Store,
  downloadingPackage: Step,
  installingUpdate: Step,
  updateInstalled: Step,
): Promise<void> {
  const onStatus = reportTo(store, {
    [UPDATE_STATUS.downloading]: downloadingPackage,
    [UPDATE_STATUS.installing]: installingUpdate,
    [UPDATE_STATUS.installed]: updateInstalled,
  })
  const options = { mode: 'immediate', asksFirst: true, rollbackRetry: ROLLBACK_RETRY, onStatus } as const
  await updates.install(options).catch(() => undefined)
}
