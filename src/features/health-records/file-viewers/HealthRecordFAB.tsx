/*
 * Floats a round button over the lower right corner of its parent and unfolds a download action
 * above it. Whether the action is open is state of this component, while the download belongs to
 * the caller, which passes both the function that starts it and the flag that tells whether it
 * runs. A press on the action starts the download and then folds the action away.
 */
import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BasePressable } from '@/ui/basics/BasePressable'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { Text } from '@/ui/text/Text'

type HealthRecordFABProps = {
  /** Without this function, the button has nothing to unfold. */
  onDownloadFile?: () => void
  isDownloading: boolean
  expandFabIcon: PictureSource
  collapseFabIcon: PictureSource
  downloadIcon: PictureSource
}

const SIZE = 60
const RISE = 30

/** A round button over the file. It unfolds the actions for this file. */
export function HealthRecordFAB(props: HealthRecordFABProps) {
  const { onDownloadFile, isDownloading, downloadIcon } = props
  const [isOpen, setOpen] = useState(false)
  const { bottom } = useSafeAreaInsets()
  // The sum adds the inset, the gap and the button's height: with a bottom inset of 34, it is 34 +
  // 30 + 60 = 124. The focus goes along because a screen stays mounted while another one covers
  // it.
  useBottomBar(bottom + RISE + SIZE, useIsFocused())

  function toggle() {
    easeInEaseOut()
    setOpen(!isOpen)
  }

  function download() {
    // While a download runs, a press does nothing, and the action stays unfolded because the
    // toggle below is skipped too.
    if (isDownloading) return
    onDownloadFile?.()
    toggle()
  }

  // With "box-none", the container lets touches through, but its children still take them.
  // Otherwise the empty room around the buttons would block the file beneath.
  return (
    <View pointerEvents="box-none" style={styles.place}>
      {isOpen && onDownloadFile && (
        <BasePressable accessibilityLabel="Download" onPress={download} customStyle={styles.option}>
          <View style={styles.labelBox}>
            <Text style={styles.label}>Download</Text>
          </View>
          <View style={styles.optionButton}>
            <Picture source={downloadIcon} style={styles.icon} />
          </View>
        </BasePressable>
      )}
      <BasePressable
        accessibilityLabel={isOpen ? 'Fewer options' : 'More options'}
        aria-expanded={isOpen}
        onPress={toggle}
        customStyle={styles.button}
      >
        <Picture source={isOpen ? props.collapseFabIcon : props.expandFabIcon} style={styles.icon} />
      </BasePressable>
    </View>
  )
}

/**
 * The option's right padding of 10 comes from the two widths: (60 - 40) / 2. It has to change
 * together with SIZE or the small button's width.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: RISE, alignItems: 'flex-end', gap: 16 },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.green100,
    ...elevationShadowStyle(6),
  },
  // The middle of the small button stands above the middle of the large one.
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 10 },
  optionButton: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.deepGreen100,
    ...elevationShadowStyle(4),
  },
  labelBox: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(3),
  },
  label: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  icon: { width: 24, height: 24 },
})
