/*
 * Words the chat's first message by the place from which the customer opens it, and falls back to
 * a general sentence where a detail is missing.
 */
import type { ChannelCaller } from '@/features/assisted-purchase/channels/getAssistanceChannels'

type ChatSubject = {
  channelCalledFrom: ChannelCaller
  prescriptionUrl?: string
  searchQuery?: string
  product?: string
}

const ASKING_FOR_SUPPORT = 'Hi, I need some support. Can you help me?'

/** The text with which the chat opens. */
export function getAssistedWhatsAppMessage(subject: ChatSubject): string {
  // The empty default keeps the word "undefined" out of the search message.
  const { channelCalledFrom, prescriptionUrl, searchQuery = '', product } = subject
  switch (channelCalledFrom) {
    case 'home-page':
    case 'prescription-flow':
      return prescriptionUrl
        ? `${ASKING_FOR_SUPPORT} Here's my prescription ${prescriptionUrl}`
        : ASKING_FOR_SUPPORT
    case 'search':
      return `Hi, I need help finding a test. I was searching for ${searchQuery}`
    case 'need-help-fab':
      // An empty product name counts as none.
      return product ? `Hi, I need some help with ${product}.` : 'Hi, I need some help.'
  }
}
