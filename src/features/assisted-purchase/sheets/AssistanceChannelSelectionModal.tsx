/*
 * Offers the remaining channels once a prescription is uploaded, and hands the choice back to the
 * same flow that opened the sheet. A call back leads on to the form, and a chat closes this sheet.
 */
import { StyleSheet, View } from 'react-native'
import { AssistanceChannels } from '@/features/assisted-purchase/channels/AssistanceChannels'
import type { HelpFlow } from '@/features/assisted-purchase/flow/helpFlow'
import { useHelpState } from '@/features/assisted-purchase/flow/useHelpFlow'
import { FlowSheet, SheetHeading } from '@/features/assisted-purchase/sheets/FlowSheet'

type Props = { flow: HelpFlow; isCallbackChannelDisabled?: boolean }

const TITLE = 'How would you like to connect?'

/** The choice between a call back and a chat, after a prescription has been uploaded. */
export function AssistanceChannelSelectionModal({ flow, isCallbackChannelDisabled }: Props) {
  // Given a channel that is already selected, the flow doesn't replace it. Events and the lead
  // thus still say 'prescription' when the customer picks the call back here.
  const channelSelected = useHelpState(flow, state => state.channel)
  // The caller 'prescription-flow' makes the flow send its after-upload events and put the
  // prescription's link into the chat message.
  return (
    <FlowSheet flow={flow} sheet="channelSelection" accessibilityLabel={TITLE}>
      <SheetHeading title={TITLE} lines={['Choose an option']} />
      <View style={styles.channels}>
        <AssistanceChannels
          channelCalledFrom="prescription-flow"
          alreadySelectedChannel={channelSelected}
          handleChannelSelection={flow.handleChannelSelection}
          isCallbackChannelDisabled={isCallbackChannelDisabled}
          isPrescriptionChannelDisabled
          backgroundEnabled
          isChannelContentVertical
          occupyFullWidth
          bottomShadowEnabled
        />
      </View>
    </FlowSheet>
  )
}

const styles = StyleSheet.create({ channels: { marginTop: 20 } })
