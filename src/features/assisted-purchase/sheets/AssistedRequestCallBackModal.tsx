/*
 * Frames the call back form with a heading that promises a time, and with a way back if the
 * customer began with a prescription.
 */
import { StyleSheet } from 'react-native'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { useHelpState } from '@/features/assisted-purchase/flow/useHelpFlow'
import { CallBackForm } from '@/features/assisted-purchase/sheets/CallBackForm'
import { FlowSheet, SheetHeading } from '@/features/assisted-purchase/sheets/FlowSheet'
import { BasePressable } from '@/ui/basics/BasePressable'
import { ChevronLeft } from '@/ui/pictures/signs'

const TITLE = 'Request a Call Back'
const BY_DAY = ['We will call you within 10 mins.']
/**
 * Shown from 21:00 until 9:59 by the phone's clock.
 */
const AT_NIGHT = ['Agents are currently unavailable.', 'We will call you before 11AM.']

export function AssistedRequestCallBackModal({ flow }: { flow: HelpFlow }) {
  // Set when the form opens, so the promise doesn't change while the customer types: a form opened
  // at 20:59 keeps the daytime line.
  const isNightOrEarlyMorning = useHelpState(flow, state => state.isNightOrEarlyMorning)
  // Only this way passes through the choice of channels, to which the back button returns.
  const isAfterUpload = useHelpState(flow, state => state.channel === 'prescription')
  return (
    <FlowSheet flow={flow} sheet="callback" accessibilityLabel={TITLE}>
      {isAfterUpload && (
        <BasePressable
          accessibilityLabel="Back"
          onPress={flow.handleReselectChannel}
          customStyle={styles.back}
        >
          <ChevronLeft />
        </BasePressable>
      )}
      <SheetHeading title={TITLE} lines={isNightOrEarlyMorning ? AT_NIGHT : BY_DAY} />
      <CallBackForm flow={flow} />
    </FlowSheet>
  )
}

/**
 * The back button lies over the sheet, so that the heading stays in place with or without it, and
 * its zIndex keeps it above the heading that follows.
 */
const styles = StyleSheet.create({
  back: {
    position: 'absolute',
    top: 0,
    left: 4,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    paddingTop: 8,
  },
})
