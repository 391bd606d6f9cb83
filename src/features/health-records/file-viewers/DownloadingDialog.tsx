/*
 * Shows a looping animation and a short text in a dialog while something downloads. The parent
 * decides when it is visible; the dialog knows nothing of progress or failure.
 */
import { StyleSheet, View } from 'react-native'
import { downloadingAnimation } from '@/features/health-records/file-viewers/pictures/downloadingAnimation'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * Used twice, as the visible text and as the window's accessibility label.
 */
const TEXT = 'Downloading file...'

/** Closing this dialog doesn't stop the download. */
export const DownloadingDialog = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <DialogWindow isVisible={isVisible} onClose={onClose} accessibilityLabel={TEXT}>
    <View style={styles.box}>
      <AnimationPlayer document={downloadingAnimation} loop style={styles.animation} />
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {TEXT}
      </Text>
    </View>
  </DialogWindow>
)

/**
 * The entries after the spread win over equal ones from `dialogCard`. Of the height of 300,
 * animation and gap take 164.
 */
const styles = StyleSheet.create({
  box: {
    ...dialogCard,
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
  },
  animation: { width: 140, height: 140 },
  text: { fontFamily: Fonts.montserratSemiBold, fontSize: 16, color: Colors.charcoal },
})
