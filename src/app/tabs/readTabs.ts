import { TAB_DEFINITIONS } from '@/app/tabs/tabDefinitions'
import { navigationConfig, type NavigationConfig, type TabId } from '@/core/config/documents/navigationConfig'

const TAB_IDS: unknown[] = Object.keys(TAB_DEFINITIONS)
const isKnown = (tab: unknown): tab is TabId => TAB_IDS.includes(tab)

/** The tabs to show, in order. What the app doesn't know or has already is left out; without any, its own list holds. */
export function readTabs(document: Partial<NavigationConfig> | undefined): TabId[] {
  const listed: unknown = document?.bottomTabs
  const known = Array.isArray(listed) ? listed.filter(isKnown) : []
  return known.length > 0 ? [...new Set(known)] : navigationConfig.bottomTabs
}
