import { settings } from '@/core/settings'

export type TabId = 'HOME' | 'TESTS' | 'CHECKUPS' | 'RECORDS' | 'PROFILE' | 'PHC'

export type NavigationConfig = {
  /** In display order; the app starts on the first. */
  bottomTabs: TabId[]
  /** The page that the "PHC" tab opens outside the app. */
  phcUrl?: string
}

export const navigationConfig: NavigationConfig = {
  bottomTabs: ['HOME', 'TESTS', 'CHECKUPS', 'RECORDS', 'PROFILE'],
  phcUrl: settings.PHC_URL || undefined,
}
