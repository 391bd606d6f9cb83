/*
 * Draws the button that takes the customer from the cart to the search. The caller passes its own
 * way of leaving, which runs before the navigation.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Plus } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'

/** Leads from the cart's sheet to the search. An open one keeps the member for whom it was opened. */
export function AddItemsButton({ size, onLeave }: { size: 'medium' | 'large'; onLeave: () => void }) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  function openSearch() {
    onLeave()
    // Merging adds bottomTabHidden to the parameters that an open search already has. Without it
    // they would be replaced, and the member lost.
    navigation.navigate(RouteNames.SEARCH, { bottomTabHidden: true }, { merge: true })
  }
  return (
    <AppButton
      type="ghost"
      size={size}
      label="Add test / checkup"
      leftIcon={<Plus size={H(20)} color={Colors.green100} />}
      buttonContentWrapperStyle={size === 'medium' && styles.centred}
      onPress={openSearch}
    />
  )
}

const styles = StyleSheet.create({ centred: { justifyContent: 'center' } })
