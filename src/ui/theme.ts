import { DarkTheme, DefaultTheme, useTheme } from '@react-navigation/native'
import { useCallback } from 'react'
import { designTokens, type DesignTokens } from '@/ui/kit/tokens'

export const lightTheme = { ...DefaultTheme, ...designTokens }
/** The app doesn't use this at present. */
export const darkTheme = { ...DarkTheme, ...designTokens }

/** The tokens of the navigation container, which always gets `lightTheme`. */
export function useDesignTokens() {
  const theme = useTheme() as typeof lightTheme
  const getThemeAwareStyles = useCallback(
    <Styles>(createStyles: (tokens: DesignTokens) => Styles) => createStyles(theme),
    [theme],
  )
  return { designTokens: theme, getThemeAwareStyles }
}
