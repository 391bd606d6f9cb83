/*
 * Renders a stored value through the caller's `render`, or an add button that opens the health
 * form when the value is falsy.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * Truthiness decides, so an empty array would pass as a value. Callers with a list hand over a
 * boolean instead.
 */
type ValueTagProps = { value: unknown; render: () => ReactNode; label: string }

/** A value. If there is none yet, a button that leads to the form. */
export function ValueTag({ value, render, label }: ValueTagProps) {
  // Stands before the early return because React needs the same hooks on every render, with or
  // without a value.
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  if (value) return render()
  return (
    <BasePressable
      accessibilityLabel={`Add ${label}`}
      onPress={() => navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT)}
      hitSlop={12}
    >
      <Text style={styles.add}>+ Add</Text>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  add: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20, color: Colors.deepGreen100 },
})
