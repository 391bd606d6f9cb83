/*
 * Lists the channels for one place, taken from the configuration unless the caller passes a list,
 * and replaces captions where that place words them differently.
 */
import {
  assistedPurchaseConfig,
  type AssistanceChannel,
} from '@/core/config/documents/assistedPurchaseConfig'
import { lookUp } from '@/core/plainObjects'

/** The places that offer channels. "prescription-flow" is the choice after an upload. */
export type ChannelCaller = 'home-page' | 'search' | 'need-help-fab' | 'prescription-flow'

export const ASSISTANCE_CHANNELS: AssistanceChannel[] = assistedPurchaseConfig.assistanceChannels

/**
 * By caller, then by channel id. An entry holds only what it replaces: WhatsApp in search keeps
 * its own subheading.
 */
const OWN_CAPTIONS: Partial<Record<ChannelCaller, Record<string, Partial<AssistanceChannel>>>> = {
  search: { whatsapp: { heading: 'Order on' } },
  'need-help-fab': { callback: { heading: 'Request a', subHeading: 'Call Back' } },
}

export const getAssistanceChannels = (
  channels: AssistanceChannel[] | undefined,
  caller: ChannelCaller,
): AssistanceChannel[] =>
  (channels ?? ASSISTANCE_CHANNELS).map(channel => ({
    ...channel,
    ...lookUp(OWN_CAPTIONS[caller], channel.id),
  }))
