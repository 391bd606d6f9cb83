/*
 * Binds the shared page hook to the documents of the two category pages.
 */
import { usePageConfig } from '@/core/config/usePageConfig'

export const useTestsCategoryPageConfig = () => usePageConfig('TESTS_CATEGORY_PAGE_CONFIG')
export const useCheckupsCategoryPageConfig = () => usePageConfig('CHECKUPS_CATEGORY_PAGE_CONFIG')
