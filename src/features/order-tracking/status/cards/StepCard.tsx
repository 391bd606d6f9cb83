/*
 * Holds the building blocks that give the step cards one look: the box, the heading, the body
 * text, its bold parts, a note and a secondary button. The cards nest them freely, so a change to
 * a style here shows in all the cards that use the block.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusColors } from '@/features/order-tracking/status/colors'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text, type TextProps } from '@/ui/text/Text'

/** The white card in which the current step tells what is happening. */
export const StepCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>

/**
 * The caller's style stands last and can therefore add to the heading or override it, as the
 * waiting panel does to centre its text.
 */
export const CardHeading = ({ style, ...others }: TextProps) => (
  <Heading {...others} style={[styles.heading, style]} />
)

/**
 * Merges the styles into a single object before handing them on; the caller's values win, as with
 * the heading.
 */
export const CardText = ({ style, ...others }: TextProps) => (
  <Text {...others} style={StyleSheet.flatten([styles.text, style])} />
)

/** A bold part of a card's text, in the highlight colour unless it is plain. */
export const Strong = ({ isPlain, ...others }: TextProps & { isPlain?: boolean }) => (
  <Text {...others} style={[styles.strong, isPlain && styles.plain]} />
)

/**
 * The word "Note:" is added here, so the text passed in must not begin with it.
 */
export const Note = ({ children }: { children: string }) => (
  <View style={styles.note}>
    <CardText>
      <Strong isPlain>Note: </Strong>
      {children}
    </CardText>
  </View>
)

/**
 * The button's green comes from the styles below, which are laid over the secondary look.
 */
export const GreenButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <SubmitButton
    isSecondary
    buttonText={label}
    onSubmit={onPress}
    buttonStyle={styles.button}
    textStyle={styles.buttonText}
  />
)

/**
 * In a plain bold part, the plain style follows the strong one and replaces the highlight colour
 * with grey. Neither sets a font size.
 */
const styles = StyleSheet.create({
  card: {
    gap: H(12),
    maxWidth: 300,
    padding: H(14),
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 10px ${withOpacity(Colors.black, 0.08)}`,
  },
  heading: { fontSize: H(16), lineHeight: H(22) },
  text: { fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(20), color: Colors.slate },
  strong: { fontFamily: Fonts.manropeBold, color: StatusColors.highlight },
  plain: { fontFamily: Fonts.manropeBold, color: Colors.grey100 },
  note: { padding: H(10), borderRadius: 8, backgroundColor: Colors.grey05 },
  button: { height: 'auto', minHeight: 40, paddingVertical: 8, backgroundColor: Colors.green05 },
  buttonText: { fontFamily: Fonts.manropeBold, fontSize: H(14), color: Colors.green140 },
})
