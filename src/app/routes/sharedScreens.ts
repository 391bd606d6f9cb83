import { BlankScreen } from '@/app/BlankScreen'
import { lazyComponent, type LazyComponent } from '@/app/lazyComponent'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

/** Every destination whose feature is not built yet. */
export const NotBuilt = lazyComponent(
  async () => (await import('@/app/PlaceholderScreen')).PlaceholderScreen,
  BlankScreen,
)

export const WebViewLocal = lazyComponent(
  async () => (await import('@/app/WebViewLocal')).WebViewLocal,
  LoadingFallback,
)

export const HomePage = lazyComponent(
  async () => (await import('@/features/home/HomePage')).HomePage,
  BlankScreen,
)

// Tabs of the home container as well as screens of the stack. As tabs they also get the properties named here.
type AsTab = { phcUrl?: string }
export const CheckupsCategoryPage: LazyComponent<AsTab> = NotBuilt
export const TestsCategoryPage: LazyComponent<AsTab> = NotBuilt
export const Profile: LazyComponent<AsTab> = NotBuilt
export const HealthProfileRecordView: LazyComponent<AsTab & { onBackPressLocationScreen?: string }> = NotBuilt
