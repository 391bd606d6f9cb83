import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { RouteNames } from '@/core/navigation/routeNames'
import { LoginBackground } from '@/features/auth/pictures/LoginBackground'
import { usePageVisit } from '@/features/auth/usePageVisit'
import { Colors } from '@/ui/kit/colors'

/** What both login screens stand on. */
export function LoginStage({ children }: { children: ReactNode }) {
  usePageVisit(RouteNames.LOGIN)
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={StyleSheet.absoluteFill}>
        <LoginBackground />
      </View>
      {children}
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Colors.white },
})
