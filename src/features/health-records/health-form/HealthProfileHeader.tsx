/*
 * Draws the top of the two health profile screens: a back button, the title and, on request, an
 * edit button that opens the form. The screens decide for themselves where back leads, by passing
 * `onBackPress`.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { Header } from '@/ui/forms/Header'
import { HeaderAction } from '@/ui/forms/HeaderAction'
import { Colors } from '@/ui/kit/colors'
import { Pencil } from '@/ui/pictures/signs'
import { Heading } from '@/ui/text/Heading'

type HealthProfileHeaderProps = {
  /**
   * The form leaves this out, as it is itself the screen that the button opens.
   */
  isEditButtonVisible?: boolean
  /** Without this function, the button goes back one screen. */
  onBackPress?: () => void
}

export function HealthProfileHeader({ isEditButtonVisible, onBackPress }: HealthProfileHeaderProps) {
  // Taken from the context, so the screens needn't hand their `navigation` down. The header must
  // therefore be rendered inside a navigator.
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return (
    <>
      <Header
        onPressBack={onBackPress}
        element={
          isEditButtonVisible && (
            <HeaderAction
              label="Edit"
              color={Colors.deepGreen100}
              icon={<Pencil size={16} color={Colors.deepGreen100} />}
              onPress={() => navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT)}
            />
          )
        }
      />
      <Heading style={styles.title}>Health Profile</Heading>
    </>
  )
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 20, paddingBottom: 8 },
})
