import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { FreezableScreen } from '@/platform/views/freezableScreen'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { PageFailed } from '@/ui/failures/PageFailed'

/** Around every screen of the stack and every tab. */
export const ScreenLayout = ({ children }: { children: ReactElement }) => <Layout>{children}</Layout>

// Navigators call a layout as a function, so the layout itself may not use hooks.
function Layout({ children }: { children: ReactElement }) {
  const isFocused = useIsFocused()
  const { name, params } = useRoute()
  return (
    <FreezableScreen isHidden={!isFocused}>
      <ErrorBoundary place={name} resetKey={params} fallback={retry => <ScreenFailed onRetry={retry} />}>
        {children}
      </ErrorBoundary>
    </FreezableScreen>
  )
}

function ScreenFailed({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation()
  return (
    <PageFailed
      hasCrashed
      onRetry={onRetry}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
    />
  )
}
