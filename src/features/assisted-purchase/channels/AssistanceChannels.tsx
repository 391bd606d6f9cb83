/*
 * Draws one button for each kind of help that the configuration offers to the caller, and reports
 * a press with the channel's id. The options first thin out the list, then decide its order and
 * how it is laid out. It keeps no state: the parent owns the selection and acts on it.
 */
import { StyleSheet } from 'react-native'
import { ChannelButton, type ChannelLook } from '@/features/assisted-purchase/channels/ChannelButton'
import {
  getAssistanceChannels,
  type ChannelCaller,
} from '@/features/assisted-purchase/channels/getAssistanceChannels'
import { useAssistedPurchaseConfig } from '@/features/assisted-purchase/useAssistedPurchaseConfig'
import { Fading } from '@/platform/views/motion/fading'

export type ChannelRowOptions = Partial<ChannelLook> & {
  isCallbackChannelDisabled?: boolean
  alignChannelsVertically?: boolean
}

type AssistanceChannelsProps = ChannelRowOptions & {
  alreadySelectedChannel?: string | null
  handleChannelSelection: (id: string, alreadySelectedChannel: string | null, caller: ChannelCaller) => void
}

/** The kinds of help, as the configuration lists them. */
export function AssistanceChannels(props: AssistanceChannelsProps) {
  // The handler takes a text or null, so a selection left out becomes null here.
  const { handleChannelSelection, alreadySelectedChannel = null, ...options } = props
  const {
    channelCalledFrom = 'home-page',
    isCallbackChannelDisabled,
    alignChannelsVertically,
    ...look
  } = options
  const { assistanceChannels } = useAssistedPurchaseConfig()
  // The prescription switch stays in `look`, as the buttons get it too; the call-back switch is
  // used only in this component.
  const channels = getAssistanceChannels(assistanceChannels, channelCalledFrom)
    .filter(({ id }) => !(look.isPrescriptionChannelDisabled && id === 'prescription'))
    .filter(({ id }) => !(isCallbackChannelDisabled && id === 'callback'))
  // Reverses the list itself, not the layout's direction. So screen readers read the channels in the order in which
  // they are seen.
  const isReversed =
    alignChannelsVertically || (look.isPrescriptionChannelDisabled && !isCallbackChannelDisabled)
  const isCentred = isCallbackChannelDisabled || channelCalledFrom === 'prescription-flow'
  // Later styles win: `centred` replaces the even spacing, and `column` the row's direction.
  return (
    <Fading style={[styles.row, isCentred && styles.centred, alignChannelsVertically && styles.column]}>
      {(isReversed ? [...channels].reverse() : channels).map(channel => (
        <ChannelButton
          key={channel.id}
          channel={channel}
          look={{ ...look, channelCalledFrom }}
          onPress={() => handleChannelSelection(channel.id, alreadySelectedChannel, channelCalledFrom)}
        />
      ))}
    </Fading>
  )
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly', gap: 8 },
  centred: { justifyContent: 'center' },
  column: { flexDirection: 'column' },
})
