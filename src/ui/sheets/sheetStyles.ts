import { StyleSheet } from 'react-native'
import type { DesignTokens } from '@/ui/kit/tokens'
import { useDesignTokens } from '@/ui/theme'

/** The look of `BottomSheetShell` and `BottomSheetModalShell`. */
export function useSheetStyles() {
  const { getThemeAwareStyles } = useDesignTokens()
  return getThemeAwareStyles(createStyles)
}

const createStyles = ({ core }: DesignTokens) =>
  StyleSheet.create({
    body: {
      backgroundColor: core.Color.Custom.Cultured,
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      overflow: 'hidden',
    },
    // The body's own colour shows through until an owner gives the background one.
    background: { backgroundColor: 'transparent' },
  })
