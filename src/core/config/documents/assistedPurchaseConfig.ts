import { asBoolean, asList, asNumber, asRecord, asText, required, type Read } from '@/core/readers'

const asAssistanceChannel = asRecord({
  /** "callback", "whatsapp" or "prescription". The app shows any other, too, but a press does nothing. */
  id: required(asText),
  heading: asText,
  subHeading: asText,
  /** `url` names one of the app's own pictures, `width` is in points. */
  icon: asRecord({ url: asText, width: asNumber }),
})

export const asAssistedPurchaseConfig = asRecord({
  isAssistedPurchaseEnabled: asBoolean,
  assistanceChannels: asList(asAssistanceChannel),
})

export type AssistanceChannel = Read<typeof asAssistanceChannel>
export type AssistedPurchaseConfig = Read<typeof asAssistedPurchaseConfig>

export const assistedPurchaseConfig = {
  isAssistedPurchaseEnabled: true,
  assistanceChannels: [
    { id: 'callback', heading: 'Order on', subHeading: 'Call', icon: { url: 'callback', width: 44 } },
    { id: 'whatsapp', heading: 'Chat on', subHeading: 'WhatsApp', icon: { url: 'whatsapp', width: 44 } },
    {
      id: 'prescription',
      heading: 'Upload',
      subHeading: 'Prescription',
      icon: { url: 'prescription', width: 44 },
    },
  ],
} satisfies AssistedPurchaseConfig
