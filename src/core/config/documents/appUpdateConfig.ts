export type AppUpdateConfig = {
  enableForceUpdate: boolean
  /** The first version that is not forced to update. */
  enableForVersionsLessThan: string
  updateScreenDetails: { enableSkip: boolean; title: string; description: string }
  /** "v2" chooses the newer sign-in and onboarding screens. */
  onBoarderingVersion: string
}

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
