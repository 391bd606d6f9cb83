import type { ByUserAndCity } from '@/core/config/documents/byUserAndCity'

/** `message` holds "{0}", which takes `variable`, in bold. */
export type FastingMessage = { variable: string; message: string }

export type SlotPageConfig = {
  title: string
  fastingMessage: FastingMessage
  submitCTA: string
  noOfDaysSlotsShown: number
  isMultipleCollectionFeatureEnabled: boolean
  /** By city code: whether instant slots are looked for there. */
  isOnDemandEnabled: Record<string, boolean>
}

export type SelectSlotsPageConfig = ByUserAndCity<SlotPageConfig>

export const fastingMessage: FastingMessage = {
  variable: '8 hours',
  message: 'Your test(s) require fasting for {0} before sample collection',
}

const slotPage: SlotPageConfig = {
  title: 'When shall we collect your sample?',
  fastingMessage,
  submitCTA: 'Confirm Slot',
  noOfDaysSlotsShown: 7,
  isMultipleCollectionFeatureEnabled: true,
  isOnDemandEnabled: { BLR: true, MUM: false, HYD: false, NOA: false, NDM: false, DEL: false },
}

export const selectSlotsPageConfig: SelectSlotsPageConfig = {
  newUser: { default: { ...slotPage, isMultipleCollectionFeatureEnabled: false } },
  oldUser: { default: slotPage },
}
