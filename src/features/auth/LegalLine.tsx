import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { settings } from '@/core/settings'
import { smallLinks } from '@/features/auth/smallLinks'
import { useAppNavigation } from '@/features/auth/useAppNavigation'
import { moderateHorizontalScale as H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type LegalLineProps = {
  /** Called before a page opens. */
  onLeave?: () => void
}

export function LegalLine({ onLeave }: LegalLineProps) {
  const navigation = useAppNavigation()
  const link = (title: string, path: string) => (
    <Text
      accessibilityRole="link"
      testID="terms-and-conditions"
      onPress={() => {
        onLeave?.()
        navigation.navigate(RouteNames.OPEN_LINK, { link: settings.WEB + path })
      }}
      style={styles.link}
    >
      {title}
    </Text>
  )
  return (
    <Text style={styles.line}>
      By continuing you accept our {link('T&C ', '/terms')}and {link('Privacy Policy', '/privacy-policy')}
    </Text>
  )
}

const styles = StyleSheet.create({
  line: { ...smallLinks.line, marginHorizontal: -H(16), fontSize: H(11), textAlign: 'center' },
  link: { ...smallLinks.link, fontSize: H(11) },
})
