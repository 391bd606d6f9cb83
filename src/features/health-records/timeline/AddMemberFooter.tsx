import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { AddRow } from '@/ui/sheets/AddRow'

/** A row that opens the form for a new member of the family. */
export function AddMemberFooter() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return (
    <AddRow
      label="Add New Member"
      onPress={() =>
        navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, { from: RouteNames.HEALTH_PROFILE })
      }
    />
  )
}
