import { asBoolean, asRecord, asText, type Read } from '@/core/readers'

/**
 * A version that is too old must be updated before the customer can use it. `useAppStoreUpdate` compares it with
 * `APP_VERSION`.
 */
export const asAppUpdateConfig = asRecord({
  enableForceUpdate: asBoolean,
  /** The first version that is not forced to update. */
  enableForVersionsLessThan: asText,
  updateScreenDetails: asRecord({ enableSkip: asBoolean, title: asText, description: asText }),
  /** "v2" chooses the newer sign-in and onboarding screens. */
  onBoarderingVersion: asText,
})

type AppUpdateConfig = Read<typeof asAppUpdateConfig>

export const appUpdateConfig: AppUpdateConfig = {
  enableForceUpdate: true,
  enableForVersionsLessThan: '4.1.3',
  updateScreenDetails: {
    enableSkip: false,
    title: 'App Update Required',
    description: ' Please update your app to the latest version to deliver better health care',
  },
  onBoarderingVersion: 'v2',
}
