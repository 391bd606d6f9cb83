/*
 * Shows a looping animation while the flow waits for an upload. The flow opens this sheet when the
 * upload starts and closes it when the result is there, unless another file has replaced this one
 * or it was removed meanwhile.
 */
import { StyleSheet } from 'react-native'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { FlowSheet, SheetHeading } from '@/features/assisted-purchase/sheets/FlowSheet'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { analysingAnimation } from '@/ui/animations/analysingAnimation'

/** Shown while a prescription is uploaded. Pulling it down doesn't end the upload. */
export const AnalysingBottomSheet = ({ flow }: { flow: HelpFlow }) => (
  <FlowSheet flow={flow} sheet="analysing" accessibilityLabel="Uploading">
    <SheetHeading title="Uploading.." />
    <AnimationPlayer document={analysingAnimation} loop style={styles.animation} />
  </FlowSheet>
)

const styles = StyleSheet.create({ animation: { width: 180, height: 180, alignSelf: 'center' } })
