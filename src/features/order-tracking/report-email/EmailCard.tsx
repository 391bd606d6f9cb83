/*
 * Provides the frame, texts, links, buttons and rows from which the cards about the report address
 * are built. The parts hold no state: labels, handlers and the disabled or loading flags come from
 * the card that uses them, and the look is kept here so that the cards stay alike.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { EnvelopeIcon } from '@/features/order-tracking/report-email/pictures/EnvelopeIcon'
import { BasePressable } from '@/ui/basics/BasePressable'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text, type TextProps } from '@/ui/text/Text'

/** The frame that the three cards about the reports' e-mail address share. */
export const EmailCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <EnvelopeIcon />
      <Heading style={styles.heading}>Get reports over email</Heading>
    </View>
    {children}
  </View>
)

/**
 * The style stands after the spread props, so a style passed by a caller has no effect; the same
 * goes for EmailAddress.
 */
export const EmailText = (props: TextProps) => <Text {...props} style={styles.text} />

/**
 * Brings only a colour and a font. Unlike EmailText it sets no size or line height of its own.
 */
export const EmailAddress = (props: TextProps) => <Text {...props} style={styles.address} />

type EmailLinkProps = { label: string; disabled?: boolean; onPress: () => void }

/**
 * The link is at least 32 high, and hitSlop adds 8 above and below, which makes 48 to press on.
 */
export const EmailLink = ({ label, disabled, onPress }: EmailLinkProps) => (
  <BasePressable disabled={disabled} hitSlop={8} onPress={onPress} customStyle={styles.link}>
    <Text style={[styles.linkText, disabled && styles.disabledLinkText]}>{label}</Text>
  </BasePressable>
)

type EmailButtonProps = {
  label: string
  disabled: boolean
  isLoading?: boolean
  onPress: () => void
  /** The button stands at the end of a field. */
  isJoined?: boolean
}

/**
 * isJoined is taken out of the props, so only disabled and isLoading are spread onto SubmitButton.
 * The joined style comes last and wins: the minimum width drops from H(112) to H(84), and the
 * corners become square, because the field's row in CaptureEmail already rounds and clips them.
 */
export const EmailButton = ({ label, onPress, isJoined, ...state }: EmailButtonProps) => (
  <SubmitButton
    {...state}
    buttonText={label}
    onSubmit={onPress}
    buttonStyle={[styles.button, isJoined && styles.joined]}
    textStyle={styles.buttonText}
  />
)

/**
 * The row wraps, so with large text or a narrow screen the button moves to a second line, and
 * rowGap keeps the two apart.
 */
export const EmailActions = ({ children }: { children: ReactNode }) => (
  <View style={[styles.row, styles.actions]}>{children}</View>
)

/** A sentence that ends with a link. */
export const EmailSentence = ({ children }: { children: ReactNode }) => (
  <View style={[styles.row, styles.sentence]}>{children}</View>
)

/**
 * The automatic width and height let a button grow with its label, while the minimums keep short
 * labels easy to press.
 */
const styles = StyleSheet.create({
  card: {
    gap: H(10),
    padding: H(16),
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 12px ${withOpacity(Colors.black, 0.08)}`,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: H(10) },
  heading: { flexShrink: 1, fontSize: H(15), lineHeight: H(22) },
  text: { color: Colors.slate, fontFamily: Fonts.manropeMedium, fontSize: H(13), lineHeight: H(20) },
  address: { color: Colors.deepGreen100, fontFamily: Fonts.manropeBold },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  actions: { justifyContent: 'flex-end', columnGap: H(16), rowGap: H(8) },
  sentence: { columnGap: H(4) },
  link: { minHeight: 32, justifyContent: 'center' },
  linkText: {
    color: Colors.deepGreen100,
    fontFamily: Fonts.manropeBold,
    fontSize: H(13),
    textDecorationLine: 'underline',
  },
  disabledLinkText: { color: Colors.slate },
  button: { width: 'auto', height: 'auto', minWidth: H(112), minHeight: 44, paddingHorizontal: H(16) },
  joined: { minWidth: H(84), paddingHorizontal: H(12), borderRadius: 0 },
  buttonText: { fontFamily: Fonts.manropeBold, fontSize: H(13) },
})
