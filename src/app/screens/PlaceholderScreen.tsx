/*
 * Turns the current route's name into readable words and shows them in a notice. A "Go back"
 * button stands below the notice only while the navigator has a screen to return to.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'
import { SubmitButton } from '@/ui/buttons/SubmitButton'

/** Stands behind every route whose screen is not built yet. */
export function PlaceholderScreen() {
  const { name } = useRoute()
  const navigation = useNavigation()
  return (
    <NotBuiltYet name={inPlainWords(name)}>
      {navigation.canGoBack() && (
        <View style={styles.back}>
          <SubmitButton
            buttonText="Go back"
            onSubmit={navigation.goBack}
            isSecondary
            textStyle={styles.text}
          />
        </View>
      )}
    </NotBuiltYet>
  )
}

/** "HealthProfileRecordView" is "Health profile record". */
function inPlainWords(routeName: string): string {
  // The lookbehind needs a character in front of the ending, so a name is never cut to nothing:
  // "IntroScreen" becomes "Intro".
  const words = routeName
    .replace(/(?<=.)(Intro)?(Screen|Page|View)$/, '')
    .replace(/(?<=[a-z])(?=[A-Z])/g, ' ')
  // Only the first character keeps its case.
  return words.charAt(0) + words.slice(1).toLowerCase()
}

const styles = StyleSheet.create({
  back: { width: 200, minHeight: 48, marginTop: 12 },
  text: { fontSize: 16 },
})
