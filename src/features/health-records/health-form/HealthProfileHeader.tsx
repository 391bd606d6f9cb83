import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Header } from '@/ui/forms/Header'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pencil } from '@/ui/pictures/signs'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type HealthProfileHeaderProps = {
  isEditButtonVisible?: boolean
  /** One screen back when left out. */
  onBackPress?: () => void
}

export function HealthProfileHeader({ isEditButtonVisible, onBackPress }: HealthProfileHeaderProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return (
    <>
      <Header
        onPressBack={onBackPress}
        element={
          isEditButtonVisible && (
            <BasePressable
              onPress={() => navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT)}
              hitSlop={10}
              customStyle={styles.edit}
            >
              <Pencil size={16} color={Colors.orange100} />
              <Text style={styles.editText}>Edit</Text>
            </BasePressable>
          )
        }
      />
      <Heading style={styles.title}>Health Profile</Heading>
    </>
  )
}

const styles = StyleSheet.create({
  edit: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 20 },
  editText: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, color: Colors.orange100 },
  title: { paddingHorizontal: 20, paddingBottom: 8 },
})
