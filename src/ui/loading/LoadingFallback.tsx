import { StyleSheet, View } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { SplashLoader, type SplashLoaderProps } from '@/ui/loading/SplashLoader'

type LoadingFallbackProps = Pick<SplashLoaderProps, 'setAppLoaded' | 'remoteConfigLoaded'>

export function LoadingFallback({ setAppLoaded, remoteConfigLoaded }: LoadingFallbackProps) {
  return (
    <View style={styles.screen}>
      <SplashLoader setAppLoaded={setAppLoaded} remoteConfigLoaded={remoteConfigLoaded} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } })
