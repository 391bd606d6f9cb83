import { createContext, useContext, type ReactNode } from 'react'
import { designTokens } from '@/ui/kit/tokens'

const theme = { designTokens }

export const ThemeContext = createContext(theme)

/** The app doesn't use this at present. */
export function ThemeContextProvider({ children }: { children: ReactNode }) {
  return <ThemeContext value={theme}>{children}</ThemeContext>
}

/** The same tokens as from `useDesignTokens`. New code takes `Colors` and `Fonts` themselves. */
export const useKitDesignTokens = () => useContext(ThemeContext)
