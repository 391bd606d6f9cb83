import { navigationConfig, type NavigationConfig, type TabId } from '@/core/config/documents/navigationConfig'

/** The tabs to show, in order and each once. Without any, the app's own list holds. */
export const readTabs = ({ bottomTabs = [] }: NavigationConfig = {}): TabId[] =>
  bottomTabs.length > 0 ? [...new Set(bottomTabs)] : navigationConfig.bottomTabs
