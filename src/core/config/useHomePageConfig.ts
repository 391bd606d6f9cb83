/*
 * Binds the shared page hook to the home page's document.
 */
import { usePageConfig } from '@/core/config/usePageConfig'

export const useHomePageConfig = () => usePageConfig('HOMEPAGE_CONFIG')
