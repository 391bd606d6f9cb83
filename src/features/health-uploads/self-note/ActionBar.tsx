/*
 * Draws the row of buttons at the bottom of a note: formatting, camera, gallery and save. It keeps
 * no state. The flags come from the screen, and a press goes straight to the handler passed in for
 * it. The first three buttons share one small component, while the save button is built in place,
 * because it also has a spinner and a grey look.
 */
import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Camera, Gallery } from '@/features/health-uploads/self-note/pictures/noteIcons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Tick } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type ActionBarProps = {
  isFormatting: boolean
  canSave: boolean
  isSaving: boolean
  onFormat: () => void
  onCamera: () => void
  onGallery: () => void
  onSave: () => void
}

export function ActionBar({ isFormatting, canSave, isSaving, ...actions }: ActionBarProps) {
  // The screen passes canSave as false while it saves, so the button is disabled then, but it
  // keeps its green ground behind the white spinner. With canSave and isSaving both false, as for
  // a note without a title, it turns grey.
  const isOff = !canSave && !isSaving
  return (
    <View style={styles.bar}>
      <Action label="Formatting" isOn={isFormatting} onPress={actions.onFormat}>
        <Text style={styles.letters}>Aa</Text>
      </Action>
      <Action label="Take a photo" onPress={actions.onCamera}>
        <Camera />
      </Action>
      <Action label="Add photos from the gallery" onPress={actions.onGallery}>
        <Gallery />
      </Action>
      <BasePressable
        accessibilityLabel="Save"
        aria-busy={isSaving}
        disabled={!canSave}
        hitSlop={8}
        onPress={actions.onSave}
        customStyle={[styles.save, isOff && styles.off]}
      >
        {isSaving ? (
          <ActivityIndicator aria-hidden size="small" color={Colors.white} />
        ) : (
          <Tick color={isOff ? Colors.grey60 : Colors.white} />
        )}
      </BasePressable>
    </View>
  )
}

type ActionProps = { label: string; isOn?: boolean; onPress: () => void; children: ReactNode }

/**
 * Only the formatting button passes isOn. For the others aria-expanded stays undefined, so they
 * aren't announced as something that opens or closes.
 */
const Action = ({ label, isOn, onPress, children }: ActionProps) => (
  <BasePressable
    accessibilityLabel={label}
    aria-expanded={isOn}
    onPress={onPress}
    customStyle={[styles.action, isOn && styles.on]}
  >
    {children}
  </BasePressable>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  on: { backgroundColor: Colors.astonGreen05 },
  letters: { fontFamily: Fonts.montserratSemiBold, fontSize: 18, lineHeight: 24 },
  save: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 'auto',
    borderRadius: 22,
    backgroundColor: Colors.astonGreen60,
  },
  off: { backgroundColor: Colors.grey10 },
})
