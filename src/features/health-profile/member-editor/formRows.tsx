import { useRef, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View, type TextInput } from 'react-native'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'
import { growthWithin } from '@/ui/text/WholeWords'

/** The white card around a section's rows. */
export const Panel = ({ children }: { children: ReactNode }) => <View style={styles.panel}>{children}</View>

type RowProps = { label: string; isRequired?: boolean; children: ReactNode }

/** A label at the left, with its content at the right. */
export const Row = ({ label, isRequired, children }: RowProps) => (
  <View style={[styles.row, styles.line]}>
    <Label label={label} isRequired={isRequired} />
    {children}
  </View>
)

type LabelProps = Omit<RowProps, 'children'> & { isAtTop?: boolean }

const Label = ({ label, isRequired, isAtTop }: LabelProps) => (
  <Text style={[styles.label, isAtTop && styles.topLabel]}>
    {label}
    {isRequired && <Text style={styles.star}> *</Text>}
  </Text>
)

type InputRowProps = Omit<RowProps, 'children'> & Omit<BaseTextInputProps, 'customStyle' | 'ref'>

const TEXT_SIZE = 14
/** In large text on a narrow screen, a field beside its label would show only half a name. */
const isBelowLabel = system.windowSize().width / system.fontScale < 280
/** The margins beside an e-mail address, and the label's width if the label stands there, too. */
const BESIDE_EMAIL = isBelowLabel ? 74 : 86 + 36 * system.fontScale

/** The text size at which an e-mail address fits on one line. If that would be too small, the address wraps. */
function emailSize(email: string | undefined, width: number): number {
  const growth = growthWithin(width - BESIDE_EMAIL, email, TEXT_SIZE)
  // Customers who need large text never get less than the usual size.
  const isWhole = growth >= (isBelowLabel ? 1 : 0.8)
  return TEXT_SIZE * Math.min(1, (isWhole ? growth : 1) / system.fontScale)
}

/** A press anywhere on the row leads to the field. `multiline` is for an e-mail address. */
export function InputRow({ label, isRequired, multiline, ...input }: InputRowProps) {
  const field = useRef<TextInput>(null)
  const { width } = useWindowDimensions()
  const isLocked = input.editable === false
  const isTall = multiline && !isBelowLabel
  return (
    <BasePressable
      accessible={false}
      accessibilityRole={undefined}
      tabIndex={-1}
      noFeedback
      onPress={() => field.current?.focus()}
      customStyle={[styles.row, styles.line, isBelowLabel && styles.stacked, isLocked && styles.locked]}
    >
      <Label label={label} isRequired={isRequired} isAtTop={isTall} />
      <BaseTextInput
        ref={field}
        accessibilityLabel={label}
        placeholderTextColor={Colors.flint}
        multiline={multiline}
        {...input}
        customStyle={[
          styles.value,
          !input.value && styles.placeholder,
          styles.input,
          isTall && styles.tall,
          isBelowLabel && styles.below,
          multiline && AS_HIGH_AS_TEXT,
          multiline && { fontSize: emailSize(input.value, width) },
        ]}
      />
    </BasePressable>
  )
}

/** For browsers, where such a field always has two lines. On phones it grows by itself. */
const AS_HIGH_AS_TEXT = { fieldSizing: 'content' } as object

type DialogRowProps = Omit<RowProps, 'children'> & {
  value?: string | null
  placeholder: string
  onPress: () => void
}

/** Its value is chosen in a dialog, which a press anywhere on the row opens. */
export const DialogRow = ({ label, isRequired, value, placeholder, onPress }: DialogRowProps) => (
  <View style={styles.line}>
    <BasePressable
      accessibilityLabel={`${label} ${value ?? ''}`}
      onPress={onPress}
      customStyle={[styles.row, styles.wrapping, isBelowLabel && styles.stacked]}
    >
      <Label label={label} isRequired={isRequired} />
      <Text style={[styles.value, !value && styles.placeholder, isBelowLabel && styles.below]}>
        {value ?? placeholder}
      </Text>
    </BasePressable>
  </View>
)

type ChoiceRowProps = {
  label: string
  isRequired?: boolean
  value: string
  placeholder: string
  isOpen: boolean
  setOpen: (isOpen: boolean) => void
  /** The customer can't change the value. */
  isFixed?: boolean
  /** The options. They are shown below the row while it is open. */
  children: ReactNode
}

export function ChoiceRow({ label, isRequired, value, placeholder, ...choice }: ChoiceRowProps) {
  const { isOpen, setOpen, isFixed = false, children } = choice
  const Arrow = isOpen ? ChevronUp : ChevronDown
  const content = (
    <>
      <Label label={label} isRequired={isRequired} />
      <Text style={[styles.value, !value && styles.placeholder]}>{value || placeholder}</Text>
      {!isFixed && <Arrow size={18} color={Colors.grey80} />}
    </>
  )
  if (isFixed) return <View style={[styles.row, styles.line]}>{content}</View>

  function toggle() {
    easeInEaseOut()
    setOpen(!isOpen)
  }
  return (
    <View style={styles.line}>
      <BasePressable aria-expanded={isOpen} onPress={toggle} customStyle={styles.row}>
        {content}
      </BasePressable>
      {isOpen && (
        <View role="radiogroup" aria-label={label} style={styles.options}>
          {children}
        </View>
      )}
    </View>
  )
}

export const rowStyles = StyleSheet.create({
  value: {
    flex: 1,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: TEXT_SIZE,
    lineHeight: 20,
    textAlign: 'right',
  },
  placeholder: { color: Colors.flint, fontFamily: Fonts.manropeMedium },
})

const styles = StyleSheet.create({
  ...rowStyles,
  panel: {
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 14,
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  // The panel's own border lies over the last one.
  line: { marginBottom: -1, borderBottomWidth: 1, borderColor: Colors.grey10 },
  row: { minHeight: 54, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  label: { fontFamily: Fonts.manropeMedium, fontSize: 14, lineHeight: 20, color: Colors.grey80 },
  star: { color: Colors.red100 },
  input: { alignSelf: 'stretch', paddingVertical: 0, color: Colors.grey100 },
  // The label is level with the first line, even if more lines follow.
  topLabel: { alignSelf: 'flex-start', paddingTop: 17 },
  wrapping: { paddingVertical: 8 },
  stacked: {
    flexDirection: 'column',
    alignItems: 'stretch',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 10,
  },
  below: { flex: 0, flexBasis: 'auto' },
  tall: { paddingTop: 17, paddingBottom: 17, textAlignVertical: 'top' },
  locked: { opacity: 0.5 },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, paddingHorizontal: 16, paddingBottom: 16 },
})
