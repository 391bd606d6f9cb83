import { useEffect } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { LoadingDots } from '@/ui/loading/LoadingDots'

/** Longer than one cycle of the dots. */
const LAST_CYCLE_LIMIT_MS = 2_000

export type SplashLoaderProps = {
  style?: StyleProp<ViewStyle>
  /** Called when the dots have come to rest, which happens after `remoteConfigLoaded` has turned true. */
  setAppLoaded?: (isLoaded: true) => void
  remoteConfigLoaded?: boolean
}

export function SplashLoader({ style, setAppLoaded, remoteConfigLoaded }: SplashLoaderProps) {
  const showApp = () => setAppLoaded?.(true)

  // If a phone's player is interrupted, it never reports its end.
  useEffect(() => {
    if (!remoteConfigLoaded) return
    const limit = setTimeout(() => setAppLoaded?.(true), LAST_CYCLE_LIMIT_MS)
    return () => clearTimeout(limit)
  }, [remoteConfigLoaded, setAppLoaded])

  return (
    <View style={[styles.page, style]} role="progressbar" aria-label="Loading">
      <LoadingDots
        loop={remoteConfigLoaded !== true}
        onFinish={showApp}
        onFailure={showApp}
        style={styles.dots}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { height: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.grey05 },
  dots: { width: 200, height: 200 },
})
