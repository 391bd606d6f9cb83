import type { LazyComponent } from '@/app/lazyComponent'
import { loadedAhead, loadedOnFirstUse } from '@/app/routes/lazyScreens'

/** Every destination whose feature is not built yet. */
export const NotBuilt = loadedAhead(async () => (await import('@/app/PlaceholderScreen')).PlaceholderScreen)

export const WebViewLocal = loadedOnFirstUse(async () => (await import('@/app/WebViewLocal')).WebViewLocal)

export const HomePage = loadedAhead(async () => (await import('@/features/home/HomePage')).HomePage)

// Tabs of the home container as well as screens of the stack. As tabs they also get the properties named here.
type AsTab = { phcUrl?: string }
export const CheckupsCategoryPage: LazyComponent<AsTab> = NotBuilt
export const TestsCategoryPage: LazyComponent<AsTab> = NotBuilt
export const Profile: LazyComponent<AsTab> = NotBuilt
export const HealthProfileRecordView: LazyComponent<AsTab & { onBackPressLocationScreen?: string }> = NotBuilt
