/*
 * Lays a login screen's content over a full-size background picture, pushed to the lower end, and
 * counts the page visit once for whichever screen it wraps.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePageVisit } from '@/analytics/usePageVisit'
import { RouteNames } from '@/core/navigation/routeNames'
import { LoginBackground } from '@/features/auth/pictures/LoginBackground'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'

/** The background that both login screens share. */
export function LoginStage({ children }: { children: ReactNode }) {
  usePageVisit(RouteNames.LOGIN)
  // The bottom edge is left out, so the content reaches the screen's lower end and has to add that
  // inset itself.
  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={StyleSheet.absoluteFill}>
        <LoginBackground />
      </View>
      {children}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Colors.white },
})
