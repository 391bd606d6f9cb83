import { createContext, useContext } from 'react'
import { StyleSheet } from 'react-native'
import { H } from '@/ui/scale'

/** Between the window's edge and a section's text. */
export const CONTENT_MARGIN = H(36)

export const ITEM_GAP = H(14)

/**
 * `section` is for a view as wide as the window, which holds a section's items. The items have no margins of their own.
 */
export const contentStyles = StyleSheet.create({
  section: { paddingHorizontal: CONTENT_MARGIN, gap: ITEM_GAP },
})

/** Pictures, tables and accordions reach into a section's margins. Inside another item there are no margins. */
export const IsNestedContext = createContext(false)

export const useIsNested = () => useContext(IsNestedContext)
