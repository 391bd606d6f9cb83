/*
 * Confirms a placed request and names the number that will call. The flow opens this sheet after
 * the lead is accepted, but only while a row still shows the flow; otherwise a toast with the same
 * title takes its place.
 */
import { StyleSheet, View } from 'react-native'
import { settings } from '@/core/settings'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { FlowSheet, SheetHeading, SheetNote } from '@/features/assisted-purchase/sheets/FlowSheet'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { successAnimation } from '@/ui/animations/successAnimation'
import { Colors } from '@/ui/kit/colors'

const TITLE = 'Request Placed!'

/**
 * The note stands in braces as a string because its apostrophe is plain text there.
 */
export const AssistedRequestPlacedBottomSheet = ({ flow }: { flow: HelpFlow }) => (
  <FlowSheet flow={flow} sheet="success" accessibilityLabel={TITLE}>
    <View style={styles.content}>
      <AnimationPlayer document={successAnimation} loop style={styles.animation} />
      <SheetHeading
        title={TITLE}
        lines={[`We will call you in 10 minutes from this number ${settings.CALL_BACK_NUMBER}`]}
      />
      <View style={styles.divider} />
      <SheetNote>
        {"If you're registered on DnD or miss the call, contact us on chat for instant support."}
      </SheetNote>
    </View>
  </FlowSheet>
)

/**
 * The width limit breaks the lines into a narrow centred column, and the minimum height keeps the
 * sheet from shrinking around short content.
 */
const styles = StyleSheet.create({
  content: { minHeight: 200, maxWidth: 280, alignSelf: 'center', alignItems: 'center', paddingVertical: 8 },
  animation: { width: 72, height: 72 },
  divider: { width: 72, height: 1, marginVertical: 16, backgroundColor: Colors.grey20 },
})
