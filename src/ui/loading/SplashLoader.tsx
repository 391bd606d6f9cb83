import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { LoadingDots } from '@/ui/loading/LoadingDots'

export type SplashLoaderProps = {
  style?: StyleProp<ViewStyle>
  /** Told when the dots have come to rest, which they do once `remoteConfigLoaded` is true. */
  setAppLoaded?: (isLoaded: true) => void
  remoteConfigLoaded?: boolean
}

export function SplashLoader({ style, setAppLoaded, remoteConfigLoaded }: SplashLoaderProps) {
  const showApp = () => setAppLoaded?.(true)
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
