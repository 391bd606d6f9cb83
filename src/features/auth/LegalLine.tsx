/*
 * Shows the sentence about accepting the terms, with links to the terms and the privacy policy.
 * Both open in the app's own link page, after the caller has had a chance to react.
 */
import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import { settings } from '@/core/settings'
import { SmallLink, smallLine } from '@/features/auth/SmallLink'
import { useAppNavigation } from '@/features/auth/useAppNavigation'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type LegalLineProps = {
  /** Called before a page opens. */
  onLeave?: () => void
}

export function LegalLine({ onLeave }: LegalLineProps) {
  const navigation = useAppNavigation()
  // Makes a link from a title and a path. The path is appended to the web address as it is, hence
  // its leading slash.
  const link = (title: string, path: string) => (
    <SmallLink
      title={title}
      testID="terms-and-conditions"
      onPress={() => {
        // Must come before `navigate`, as `onLeave` promises.
        onLeave?.()
        navigation.navigate(RouteNames.OPEN_LINK, { link: settings.WEB + path })
      }}
      style={styles.text}
    />
  )
  return (
    <View style={styles.line}>
      <Text style={styles.text}>By continuing you accept our</Text>
      <View style={smallLine.row}>
        {link('T&C', '/terms')}
        <Text style={styles.text}>and</Text>
        {link('Privacy Policy', '/privacy-policy')}
      </View>
    </View>
  )
}

/**
 * The negative margin lets the line reach into the padding at both sides.
 */
const styles = StyleSheet.create({
  line: { ...smallLine.row, justifyContent: 'center', marginHorizontal: -H(16) },
  text: { ...smallLine.text, fontSize: H(11) },
})
