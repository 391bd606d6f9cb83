/*
 * Builds a button in layers: a shadow outside, then the pressable, and in it the gradient, the
 * content and the strip of light. Later children lie on top, so this order keeps the label above
 * the gradient and the strip above both. `createKitButtonStyles` turns the shape and the tokens
 * into styles, while `useSlideStrip` moves the strip and fades the label. While loading, the
 * loader takes the place of the icons and the label, and the strip isn't drawn.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { memo, useMemo, type ReactNode } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BasePressable, type BasePressableProps } from '@/ui/basics/BasePressable'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { buttonTestId, type ButtonShape } from '@/ui/buttons/buttonLayout'
import { createKitButtonStyles, kitButtonShadow } from '@/ui/kit/kitButtonStyles'
import { KitMiniLoader } from '@/ui/kit/KitMiniLoader'
import { KitText } from '@/ui/kit/KitText'
import { useKitDesignTokens } from '@/ui/kit/ThemeContext'
import { useSlideStrip } from '@/ui/kit/useSlideStrip'

/**
 * The test ID and the accessibility label can't be passed, as both are made from `label`.
 */
type KitAppButtonProps = ButtonShape &
  Omit<BasePressableProps, 'children' | 'testID' | 'accessibilityLabel'> & {
    label?: string
    leftIcon?: ReactNode
    rightIcon?: ReactNode
    /** Shows a loader in place of the label. Presses still count: only `disabled` stops them. */
    isLoading?: boolean
    buttonStyle?: StyleProp<ViewStyle>
    /**
     * Has no effect during loading, since the wrapper isn't drawn then.
     */
    buttonContentWrapperStyle?: StyleProp<ViewStyle>
    /** Lets a strip of light pass over the button: once, each time `playAnimation` is set. */
    enableSlideAnimation?: boolean
    /**
     * Does nothing without `enableSlideAnimation`.
     */
    playAnimation?: boolean
  }

/** `AppButton` with a gradient, over which a strip of light can pass: for the cards of products and orders. */
export const KitAppButton = memo(function KitAppButton(props: KitAppButtonProps) {
  const { label, type, size, fluid, stretch, leftIcon, rightIcon, isLoading, ...rest } = props
  const { buttonStyle, buttonContentWrapperStyle, enableSlideAnimation, playAnimation, ...others } = rest
  const { designTokens } = useKitDesignTokens()
  // Depends on the four shape values instead of an object around them, which would be new on each
  // render.
  const styles = useMemo(
    () => createKitButtonStyles(designTokens, { type, size, fluid, stretch }),
    [designTokens, type, size, fluid, stretch],
  )
  // React needs the hook to run on every render, so a button without the animation calls it too,
  // with false.
  const strip = useSlideStrip(Boolean(enableSlideAnimation && playAnimation))

  // Made once and used in both branches: bare, or in a box whose opacity the animation drives.
  const text = <KitText style={styles.label}>{label}</KitText>
  const content = (
    <View style={[styles.content, buttonContentWrapperStyle]}>
      {leftIcon && <View style={styles.leftIcon}>{leftIcon}</View>}
      {enableSlideAnimation ? (
        <Animated.View style={[styles.labelBox, { opacity: strip.labelOpacity }]}>{text}</Animated.View>
      ) : (
        text
      )}
      {rightIcon && <View style={styles.rightIcon}>{rightIcon}</View>}
    </View>
  )
  // `others` may replace `aria-busy`, but not the label or the test ID, which follow it. The
  // strip's layer ignores touches, so that presses reach the button beneath.
  return (
    <View style={styles.container}>
      <ShadowContainer {...kitButtonShadow({ type, size })} cornerRadius={8} style={styles.shadow}>
        <BasePressable
          customStyle={[styles.pressable, buttonStyle]}
          aria-busy={isLoading}
          {...others}
          accessibilityLabel={label}
          testID={buttonTestId(label)}
        >
          {type !== 'secondary' && (
            <LinearGradient
              colors={designTokens.component.Button.Primary.S.Container.Color.colors}
              style={[StyleSheet.absoluteFill, styles.gradient]}
            />
          )}
          {isLoading ? (
            <KitMiniLoader theme={type === 'primary' ? '' : 'orange'} style={styles.loader} />
          ) : (
            content
          )}
          {enableSlideAnimation && !isLoading && (
            <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.face]}>
              <Animated.View style={[styles.strip, strip.place]} />
            </View>
          )}
        </BasePressable>
      </ShadowContainer>
    </View>
  )
})
