import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Caret } from '@/ui/pictures/signs'

type SelectorCardProps = BasePressableProps & {
  containerStyles?: StyleProp<ViewStyle>
  /** Stands at the right end; a small triangle when left out. */
  sign?: ReactNode
  children: ReactNode
}

/** The field that shows a chosen value and opens the dialog to choose another one. */
export function SelectorCard({ containerStyles, sign, children, ...button }: SelectorCardProps) {
  return (
    <BasePressable aria-haspopup="dialog" customStyle={[selectorCard.card, containerStyles]} {...button}>
      {children}
      {sign === undefined ? <Caret /> : sign}
    </BasePressable>
  )
}

type DisabledSelectorCardProps = Pick<SelectorCardProps, 'containerStyles' | 'children'> & {
  /** A press may still explain why the customer can't choose anything. */
  onPress?: () => void
}

export function DisabledSelectorCard({ containerStyles, onPress, children }: DisabledSelectorCardProps) {
  const style = [selectorCard.card, selectorCard.disabled, containerStyles]
  const testID = 'render-values-btn-disabled'
  if (!onPress) {
    return (
      <View testID={testID} aria-disabled style={style}>
        {children}
      </View>
    )
  }
  return (
    <BasePressable testID={testID} onPress={onPress} customStyle={style}>
      {children}
    </BasePressable>
  )
}

export const selectorCard = StyleSheet.create({
  card: {
    ...elevationShadowStyle(4),
    shadowColor: Colors.smoke,
    shadowOpacity: 0.15,
    shadowRadius: 6,
    width: '100%',
    minHeight: 55,
    marginTop: 8,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  disabled: { backgroundColor: Colors.cloud, elevation: 0, shadowOpacity: 0 },
})
