import { system } from '@/platform/device/system'
import { H, V, pressHeight } from '@/ui/scale'

export type ButtonType = 'primary' | 'secondary' | 'tertiary' | 'ghost'
type ButtonSize = 'extraSmall' | 'small' | 'medium' | 'large'

export type ButtonShape = {
  type?: ButtonType
  size?: ButtonSize
  /** Fills the parent instead of having a size of its own. */
  fluid?: boolean
  /** Pushes label and icons apart. */
  stretch?: boolean
}

const windowWidth = system.windowSize().width

export function buttonHeight({ type, size }: ButtonShape): number {
  if (type === 'ghost') return V(24)
  if (type === 'secondary' && size === 'large') return pressHeight(40)
  if (type === 'tertiary' && size === 'large') return pressHeight(32)
  return pressHeight(48)
}

export function buttonWidth(size?: ButtonSize): number {
  if (size === 'small') return H(146)
  if (size === 'medium') return H(180)
  return windowWidth - H(32)
}

/** The sizes that `AppButton` and `KitAppButton` share. */
export function buttonLayout(shape: ButtonShape) {
  const isGhost = shape.type === 'ghost'
  const iconGap = H(shape.type === 'tertiary' && shape.size === 'large' ? 4 : 8)
  const side = buttonHeight(shape)
  return {
    // The height is a minimum, since large system text needs more.
    frame: shape.fluid
      ? ({ width: '100%', height: '100%' } as const)
      : { width: buttonWidth(shape.size), minHeight: side },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: shape.stretch ? 'space-between' : isGhost ? 'flex-start' : 'center',
      marginHorizontal: isGhost ? 0 : H(16),
      // Shows only if the label has several lines.
      marginVertical: isGhost ? 0 : V(6),
    },
    label: { flexShrink: 1, textAlign: isGhost || shape.stretch ? 'left' : 'center' },
    leftIcon: { marginRight: iconGap },
    rightIcon: { marginLeft: iconGap },
    // The loader may cover a border, so that a button keeps its height while it loads.
    loader: { width: side, height: side, marginVertical: -1, alignSelf: 'center' },
  } as const
}

/** The name by which tests find a button: "Contact support" is Contact-support. */
export const buttonTestId = (label?: string) => label?.trim().replaceAll(' ', '-')
