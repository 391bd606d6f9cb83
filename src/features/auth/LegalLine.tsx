import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { settings } from '@/core/settings'
import { useAppNavigation } from '@/features/auth/useAppNavigation'
import { moderateHorizontalScale } from '@/ui/scale'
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
  line: {
    marginHorizontal: -moderateHorizontalScale(16),
    color: '#636363',
    fontSize: moderateHorizontalScale(11),
    lineHeight: moderateHorizontalScale(18),
    textAlign: 'center',
  },
  link: {
    color: '#077f60',
    fontFamily: 'Montserrat-SemiBold',
    fontSize: moderateHorizontalScale(11),
  },
})
