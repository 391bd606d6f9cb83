import { useIsFocused } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { FreezableScreen } from '@/platform/views/freezableScreen'

/** Around every screen of the stack and every tab. */
export const ScreenLayout = ({ children }: { children: ReactElement }) => <Layout>{children}</Layout>

// Navigators call a layout as a function, which may not use hooks.
function Layout({ children }: { children: ReactElement }) {
  const isFocused = useIsFocused()
  return <FreezableScreen isHidden={!isFocused}>{children}</FreezableScreen>
}
