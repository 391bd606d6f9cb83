/*
 * Fills the screen with a crossed-out camera, the reason as a heading and a single way back. It
 * decides nothing itself: `CameraScreen` chooses the text and passes its own `goBack`.
 */
import { StyleSheet, View } from 'react-native'
import { CameraOff } from '@/features/health-uploads/pictures/controls'
import { WordButton } from '@/features/health-uploads/WordButton'
import { Colors } from '@/ui/kit/colors'
import { AppText } from '@/ui/text/AppText'

/** Shown if the camera is missing or may not be used. */
export const NoCamera = ({ text, onBack }: { text: string; onBack: () => void }) => (
  <View style={styles.screen}>
    <View style={styles.sign}>
      <CameraOff size={36} color={Colors.grey40} />
    </View>
    <AppText accessibilityRole="header" style={styles.text}>
      {text}
    </AppText>
    <WordButton label="Go Back" look="solid" onPress={onBack} />
  </View>
)

/**
 * The padding of 22 on both sides of an icon of 36 makes 80, and the radius of 40 is half of that,
 * so the ground is a circle.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 40,
    backgroundColor: Colors.black,
  },
  sign: { padding: 22, borderRadius: 40, backgroundColor: Colors.grey140 },
  text: { fontSize: 16, lineHeight: 24, color: Colors.white, textAlign: 'center' },
})
