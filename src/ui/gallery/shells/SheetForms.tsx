/*
 * Shows a call-back form in a sheet, with a second sheet for a note nested inside it. The texts
 * live in the component that owns both sheets, so each keystroke renders the owner again and has
 * to reach the content of the open sheet. The name is also handed down through a context, which
 * shows whether context from the owner arrives inside a sheet.
 */
import { createContext, use, useRef, useState } from 'react'
import { View } from 'react-native'
import { Toast } from '@/core/messages/toast'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Openers } from '@/ui/gallery/shells/Openers'
import { sheetExample as styles } from '@/ui/gallery/shells/sheetExample'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

/**
 * The default would appear in the sentence if the sheet's content were rendered outside the
 * owner's provider.
 */
const Caller = createContext('nobody')

/**
 * Reads the name from context and not from a prop, so it follows the first input letter by letter.
 */
const Promised = () => <Text>We will call {use(Caller)}.</Text>

/** The owner holds all texts and has a context of its own, as screens do. */
export function SheetForms() {
  const form = useRef<SheetMethods>(null)
  // Filled once the nested sheet has mounted; the optional call makes an earlier press do nothing.
  const noteSheet = useRef<SheetMethods>(null)
  const [name, setName] = useState('Asha Rao')
  // The input accepts a change only if the whole text is digits: from 12, typing a letter leaves
  // 12, while clearing the field passes, since the pattern allows no digits at all.
  const [number, setNumber] = useState('')
  const [note, setNote] = useState('Ring twice')
  return (
    <Caller value={name}>
      <Openers open={{ 'Call-back form': () => form.current?.present() }} />
      <AppBottomSheet ref={form} modal scrollVIew title="Request a Call Back">
        <View style={styles.content}>
          <Text style={styles.heading}>Request a Call Back</Text>
          <BaseTextInput aria-label="Who" value={name} onChangeText={setName} customStyle={styles.input} />
          <BaseTextInput
            aria-label="Digits only"
            keyboardType="phone-pad"
            value={number}
            onChangeText={text => /^\d*$/.test(text) && setNumber(text)}
            customStyle={styles.input}
          />
          <Promised />
          <Openers
            open={{
              'Add a note': () => noteSheet.current?.present(),
              'Place Request': () =>
                Toast.show({ type: 'success', position: 'bottom', text1: 'Request placed' }),
            }}
          />
        </View>
        <AppBottomSheet ref={noteSheet} modal scrollVIew title="A sheet in a sheet">
          <View style={styles.content}>
            <Text style={styles.heading}>A sheet in a sheet</Text>
            <BaseTextInput
              aria-label="Note"
              autoFocus
              value={note}
              onChangeText={setNote}
              customStyle={styles.input}
            />
          </View>
        </AppBottomSheet>
      </AppBottomSheet>
    </Caller>
  )
}
