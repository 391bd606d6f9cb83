import { navigationConfig, type NavigationConfig, type TabId } from '@/core/config/documents/navigationConfig'

/** The tabs to show, in order and each once. If the document has none, the app's own list is used. */
export const readTabs = ({ bottomTabs = [] }: NavigationConfig = {}): TabId[] =>
  bottomTabs.length > 0 ? [...new Set(bottomTabs)] : navigationConfig.bottomTabs
