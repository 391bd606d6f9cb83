/*
 * Draws a red row that leads to the page for deleting the account. The row itself deletes nothing:
 * the page explains the losses and asks for a one-time password first.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bin, ChevronRight } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

export function DeleteAccountRow() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  return (
    <BasePressable onPress={() => navigation.navigate(RouteNames.DELETE_ACCOUNT)} customStyle={styles.row}>
      <Bin size={22} color={Colors.red100} />
      <Text style={styles.text}>Delete my account</Text>
      <ChevronRight size={20} color={Colors.red100} />
    </BasePressable>
  )
}

/**
 * The text fills the space between the two signs, which keeps the chevron at the far end of the
 * row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, color: Colors.red100, fontFamily: Fonts.montserratSemiBold, fontSize: 14 },
})
