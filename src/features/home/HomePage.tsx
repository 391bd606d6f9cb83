import { useRoute } from '@react-navigation/native'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { useHomeRefresh } from '@/features/home/useHomeRefresh'
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'
import { useNetworkError } from '@/ui/sheets/error/useNetworkError'

type HomePageProps = {
  /** The back button leaves the app. */
  clearStack?: boolean
  phcUrl?: string
}

export function HomePage(_: HomePageProps) {
  const { isConnected } = useNetworkError({ route: useRoute() })
  useHomeRefresh(isConnected)
  return (
    <>
      <NotBuiltYet name="Home" />
      <CartBarAndSheet withStripAboveBar />
    </>
  )
}
