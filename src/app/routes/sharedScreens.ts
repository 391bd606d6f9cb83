import { loadedAhead, loadedOnFirstUse } from '@/app/routes/lazyScreens'
import type { RouteName } from '@/core/navigation/routeNames'

export const WebViewLocal = loadedOnFirstUse(
  async () => (await import('@/app/screens/WebViewLocal')).WebViewLocal,
)

export const HomePage = loadedAhead(async () => (await import('@/features/home/HomePage')).HomePage)

// These are tabs as well as screens of the stack. As tabs they also get these properties.
type AsTab = { phcUrl?: string }
export const CheckupsCategoryPage = loadedAhead<AsTab>(
  async () => (await import('@/features/home/CategoryPage')).CheckupsCategoryPage,
)
export const TestsCategoryPage = loadedAhead<AsTab>(
  async () => (await import('@/features/home/CategoryPage')).TestsCategoryPage,
)
export const Profile = loadedAhead<AsTab>(async () => (await import('@/features/profile/Profile')).Profile)
export const HealthProfileRecordView = loadedAhead<AsTab & { onBackPressLocationScreen?: RouteName }>(
  async () =>
    (await import('@/features/health-records/timeline/HealthProfileRecordView')).HealthProfileRecordView,
)
