/*
 * Works out the styles and the shadow of `KitAppButton` from its shape. The type selects a look
 * with border, ink and text size, while `buttonLayout` supplies the measurements that depend on
 * the shape. Both are then merged into one style sheet. The shadow has its own function because it
 * goes to `ShadowContainer` as props, not as a style.
 */
import { StyleSheet } from 'react-native'
import { PRESSED_AS_ONE } from '@/ui/basics/BasePressable'
import type { ShadowContainerProps } from '@/ui/basics/ShadowContainer'
import {
  buttonHeight,
  buttonLayout,
  buttonWidth,
  type ButtonShape,
  type ButtonType,
} from '@/ui/buttons/buttonLayout'
import type { DesignTokens } from '@/ui/kit/tokens'
import { H } from '@/ui/scale'

/**
 * Without a `border` the button is drawn with a border width of 0, as for primary and ghost.
 */
type Look = { border?: string; ink: string; text: { fontSize: number; lineHeight: number } }

export function createKitButtonStyles({ component }: DesignTokens, shape: ButtonShape) {
  const { Primary, Secondary, Ghost } = component.Button
  const border = Secondary.S.Container.Border.color
  const ghost = Ghost['S-Left-Icon']
  const smallText = { fontSize: 12, lineHeight: 16 }
  // Typed as a record over `ButtonType`, so a new type doesn't compile until it has a look here.
  const looks: Record<ButtonType, Look> = {
    primary: { ink: Primary.S['Font-Color'], text: Primary.S.Typo },
    secondary: { border, ink: Secondary.S['Font-Color'], text: Secondary.S.Typo },
    tertiary: {
      border,
      ink: Secondary.S['Font-Color'],
      text: shape.size === 'large' ? smallText : Primary.S.Typo,
    },
    ghost: { ink: ghost['Font-Color'], text: shape.size === 'small' ? smallText : ghost.Typo },
  }
  // A button without a type looks like a primary one.
  const look = looks[shape.type ?? 'primary']
  const layout = buttonLayout(shape)
  // All types share this font and letter spacing; only the size and the line height come from the
  // look.
  const { fontFamily, letterSpacing } = Primary.S.Typo
  // The layout is spread first, so a key below replaces the layout's entry of that name as a
  // whole. That is why `label` spreads `layout.label` again.
  return StyleSheet.create({
    ...layout,
    container: { width: '100%', height: shape.fluid ? '100%' : undefined },
    shadow: shape.fluid ? layout.frame : { alignSelf: 'flex-start' },
    pressable: {
      ...PRESSED_AS_ONE,
      ...layout.frame,
      justifyContent: 'center',
      borderRadius: H(8),
      borderWidth: look.border ? 1 : 0,
      borderColor: look.border,
    },
    gradient: { borderRadius: 8 },
    loader: shape.fluid
      ? layout.frame
      : { width: buttonWidth(shape.size), height: buttonHeight(shape), marginVertical: -1 },
    labelBox: { flexShrink: 1 },
    label: {
      ...layout.label,
      color: look.ink,
      fontFamily,
      letterSpacing,
      fontSize: H(look.text.fontSize),
      lineHeight: H(look.text.lineHeight),
    },
    face: { justifyContent: 'center', borderRadius: 8, overflow: 'hidden' },
    strip: {
      width: buttonWidth(shape.size),
      height: 8,
      backgroundColor: '#FFFAF3',
      boxShadow: '5px 5px 8px rgba(255, 255, 255, 0.5)',
      opacity: 0.8,
    },
  })
}

/**
 * Tertiary and ghost buttons cast no shadow, and neither does an extra small one of the other
 * types.
 */
export function kitButtonShadow({ type, size }: ButtonShape): ShadowContainerProps {
  if (type !== 'primary' && type !== 'secondary') return { disabled: true }
  const isPrimary = type === 'primary'
  const startColor = isPrimary ? 'rgba(254, 151, 10, 0.2)' : 'rgba(0, 0, 0, 0.02)'
  // A large primary button gets an orange shadow that reaches 8 and is moved down by 2; a
  // secondary one gets a faint black shadow that reaches 6.
  return { startColor, distance: isPrimary ? 8 : 6, offset: [0, 2], disabled: size === 'extraSmall' }
}
