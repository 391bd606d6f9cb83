/*
 * Asks for a web address, to insert a link or to change or remove the one at the caret. The outer
 * component holds the window and its room above the keyboard, and the card inside holds what is
 * typed. An address leaves through onLink only after it has been read successfully, or as an empty
 * one from the remove button. The dialog never closes itself: the parent does that by changing
 * isVisible.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { readWebAddress } from '@/features/health-uploads/self-note/webAddress'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'
import { useKeyboardHeight } from '@/ui/useKeyboardHeight'

type LinkDialogProps = {
  isVisible: boolean
  /** The address of the link at the caret. */
  link?: string
  /**
   * Called by the Cancel button, which is there only when there is no link yet, and by the window
   * itself.
   */
  onClose: () => void
  /** An empty address removes the link. */
  onLink: (address: string) => void
}

export function LinkDialog({ isVisible, ...props }: LinkDialogProps) {
  // The padding grows with the keyboard, which opens together with the dialog because the field
  // takes the focus at once.
  const paddingBottom = useKeyboardHeight()
  return (
    <DialogWindow
      isVisible={isVisible}
      accessibilityLabel={titleOf(props.link)}
      onClose={props.onClose}
      // A blurred dialog closes at once, without fading. Only then does an iPhone give the focus back to the editor.
      isBlurred
      style={{ paddingBottom }}
    >
      {isVisible && <LinkCard {...props} />}
    </DialogWindow>
  )
}

/**
 * An undefined link means that the caret stands in no link. The window's label and the visible
 * title both come from here, so they can't differ.
 */
const titleOf = (link?: string) => (link === undefined ? 'Insert link' : 'Edit link')

/**
 * Mounted only while the dialog is visible, so each opening starts afresh: the field holds the
 * current link again, and an old refusal is gone. If it stayed mounted, useState would keep the
 * first link it was given.
 */
function LinkCard({ link, onClose, onLink }: Omit<LinkDialogProps, 'isVisible'>) {
  const [typed, setTyped] = useState(link ?? '')
  const [isRefused, setRefused] = useState(false)

  function submit() {
    // What is passed on is the address as it was read, not the raw text. If nothing could be read,
    // onLink isn't called, so submitting can't remove a link by accident.
    const address = readWebAddress(typed)
    if (address) onLink(address)
    else setRefused(true)
  }

  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {titleOf(link)}
      </Text>
      <BaseTextInput
        accessibilityLabel="Web address"
        placeholder="example.com"
        placeholderTextColor={Colors.grey60}
        value={typed}
        onChangeText={text => {
          setTyped(text)
          // The message refers to the text that was submitted, so it goes with the first change.
          // The new text is checked only at the next submit.
          setRefused(false)
        }}
        onSubmitEditing={submit}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        inputMode="url"
        returnKeyType="done"
        customStyle={[styles.field, isRefused && styles.refused]}
      />
      {isRefused && (
        <Text role="alert" style={styles.fault}>
          Please enter a web address
        </Text>
      )}
      <View style={styles.buttons}>
        {link === undefined ? (
          <DialogButton label="Cancel" onPress={onClose} />
        ) : (
          <DialogButton label="Remove link" onPress={() => onLink('')} />
        )}
        <DialogButton label={link === undefined ? 'Insert' : 'Save'} isMain onPress={submit} />
      </View>
    </View>
  )
}

type DialogButtonProps = { label: string; isMain?: boolean; onPress: () => void }

const DialogButton = ({ label, isMain = false, onPress }: DialogButtonProps) => (
  <BasePressable onPress={onPress} customStyle={[styles.button, isMain && styles.main]}>
    <Text style={[styles.label, isMain && styles.mainLabel]}>{label}</Text>
  </BasePressable>
)

const styles = StyleSheet.create({
  card: { ...dialogCard, padding: 20 },
  title: { fontFamily: Fonts.montserratSemiBold, fontSize: 16, lineHeight: 24 },
  field: {
    height: 48,
    marginTop: 16,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.silver,
    borderRadius: 8,
    fontFamily: Fonts.manropeMedium,
    fontSize: 16,
    color: Colors.grey100,
  },
  refused: { borderColor: Colors.red100 },
  fault: { marginTop: 6, fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.red100 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 20 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: 22 },
  main: { backgroundColor: Colors.astonGreen60 },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
  mainLabel: { color: Colors.white },
})
