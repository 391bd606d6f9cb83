export type AssistanceChannelId = 'callback' | 'whatsapp' | 'prescription'

export type AssistanceChannel = {
  id: AssistanceChannelId
  heading: string
  subHeading: string
  /** `url` names one of the app's own pictures, `width` is in points. */
  icon: { url: string; width: number }
}

export type AssistedPurchaseConfig = {
  isAssistedPurchaseEnabled: boolean
  assistanceChannels: AssistanceChannel[]
}

export const assistedPurchaseConfig: AssistedPurchaseConfig = {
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
}
