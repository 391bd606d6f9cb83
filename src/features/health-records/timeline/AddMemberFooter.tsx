import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Plus } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/** The last row of the family: it grows. */
export function AddMemberFooter() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const addMember = () =>
    navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, { from: RouteNames.HEALTH_PROFILE })
  return (
    <BasePressable onPress={addMember} customStyle={styles.row}>
      <View style={styles.circle}>
        <Plus size={22} color={Colors.deepGreen120} />
      </View>
      <Text style={styles.text}>Add New Member</Text>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  circle: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.green10,
  },
  text: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.deepGreen120 },
})
