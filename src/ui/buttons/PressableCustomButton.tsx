import type { StyleProp, ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from 'react-native-gesture-handler'
import { ButtonFace, type CustomButtonProps } from '@/ui/buttons/CustomButton'

/** `CustomButton` for places where a gesture, such as a sheet's drag, would take the touch away. */
export const PressableCustomButton = (props: Omit<CustomButtonProps, 'subject'>) => (
  <ButtonFace {...props} Touchable={GesturePressable} />
)

type GesturePressableProps = Omit<PressableProps, 'style'> & { customStyle?: StyleProp<ViewStyle> }

const GesturePressable = ({ customStyle, ...others }: GesturePressableProps) => (
  <Pressable
    accessibilityRole="button"
    // On phones this `Pressable` hands its properties straight to a native view, which knows no `aria-busy`.
    accessibilityState={{ busy: others['aria-busy'], disabled: Boolean(others.disabled) }}
    aria-disabled={Boolean(others.disabled)}
    {...others}
    style={({ pressed }) => [customStyle, pressed && { opacity: 0.7 }]}
  />
)
