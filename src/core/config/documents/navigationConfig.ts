import { asList, asOneOf, asRecord, asText, type Read } from '@/core/readers'
import { settings } from '@/core/settings'

const asTabId = asOneOf('HOME', 'TESTS', 'CHECKUPS', 'RECORDS', 'PROFILE', 'PHC')

export const asNavigationConfig = asRecord({
  /** In display order; the app starts on the first. */
  bottomTabs: asList(asTabId),
  /** The page that the "PHC" tab opens outside the app. */
  phcUrl: asText,
})

export type TabId = Read<typeof asTabId>
export type NavigationConfig = Read<typeof asNavigationConfig>

export const navigationConfig = {
  bottomTabs: ['HOME', 'TESTS', 'CHECKUPS', 'RECORDS', 'PROFILE'],
  phcUrl: settings.PHC_URL || undefined,
} satisfies NavigationConfig
