/*
 * Draws a wide orange button with its label on the left and a looping arrow on the right, in a
 * container that casts a tinted shadow. While it loads, the label turns transparent, an empty box
 * of the same size replaces the arrow, and a spinner lies over both, so nothing changes its place.
 * The button's fill and the spinner's colour come from the theme's tokens, the label and the
 * shadow from the fixed colours.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import forwardArrow from '@/ui/animations/forwardArrow.json'
import { BasePressable, PRESSED_AS_ONE, type BasePressableProps } from '@/ui/basics/BasePressable'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import type { DesignTokens } from '@/ui/kit/tokens'
import { H, V, pressHeight } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useDesignTokens } from '@/ui/theme'

type AnimatedSubmitButtonProps = Omit<BasePressableProps, 'children' | 'customStyle'> & {
  label: string
  isLoading?: boolean
}

/** A wide button with a moving arrow, for the steps that choose an address. New code takes `AppButton`. */
export function AnimatedSubmitButton(props: AnimatedSubmitButtonProps) {
  // When `disabled` is left out, loading blocks the press too. The faded look and the missing
  // shadow depend on `disabled` alone, so a loading button keeps its full colour.
  const { label, isLoading, disabled, ...others } = props
  const { designTokens, getThemeAwareStyles } = useDesignTokens()
  const styles = getThemeAwareStyles(createStyles)
  // With a distance of 8 the shadow grows by 4, is blurred by 4 and lies 2 lower. A disabled
  // button keeps the container and only makes the colour transparent.
  return (
    <ShadowContainer
      startColor={disabled ? withOpacity(Colors.tangerine, 0) : withOpacity(Colors.tangerine, 0.2)}
      distance={8}
      offset={[0, 2]}
      cornerRadius={H(8)}
      style={styles.container}
    >
      <BasePressable
        accessibilityLabel={label}
        aria-busy={isLoading}
        {...others}
        disabled={disabled ?? isLoading}
        customStyle={[styles.button, disabled && styles.disabled]}
      >
        <Text style={[styles.label, isLoading && styles.hidden]}>{label}</Text>
        {isLoading ? (
          <View style={styles.arrow} />
        ) : (
          <AnimationPlayer document={forwardArrow} loop speed={1.5} style={styles.arrow} />
        )}
        {isLoading && (
          <ActivityIndicator
            aria-hidden
            size="small"
            color={designTokens.core.Color.White['White-100']}
            style={StyleSheet.absoluteFill}
          />
        )}
      </BasePressable>
    </ShadowContainer>
  )
}

/**
 * In design units a label of one line takes 20 + 2 × 6 = 32, less than the arrow's 48, so the
 * arrow sets the height. Two lines take 52, and the button grows.
 */
const createStyles = ({ core }: DesignTokens) =>
  StyleSheet.create({
    container: { width: '100%' },
    button: {
      ...PRESSED_AS_ONE,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: pressHeight(48),
      paddingLeft: H(20),
      paddingRight: H(4),
      borderRadius: H(8),
      backgroundColor: core.Color.Orange['Orange-100'],
    },
    disabled: {
      opacity: 0.5,
      paddingLeft: H(16),
      paddingRight: H(16),
    },
    label: {
      flexShrink: 1,
      // Shows only if the label has several lines.
      marginVertical: V(6),
      color: Colors.white,
      fontFamily: Fonts.manropeBold,
      fontSize: H(16),
      lineHeight: V(20),
      fontStyle: 'normal',
    },
    arrow: { width: V(48), height: V(48) },
    // The label keeps its place, so that the button keeps its height.
    hidden: { opacity: 0 },
  })
