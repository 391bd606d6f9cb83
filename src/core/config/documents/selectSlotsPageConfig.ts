import { byUserAndCity } from '@/core/config/documents/byUserAndCity'
import { asMessageWithVariable } from '@/core/config/documents/placeholders'
import { asBoolean, asMap, asNumber, asRecord, asText, type Read } from '@/core/readers'

const asSlotPageConfig = asRecord({
  title: asText,
  fastingMessage: asMessageWithVariable,
  submitCTA: asText,
  noOfDaysSlotsShown: asNumber,
  /** Asks the scheduler for a plan of collections, not just for a day's slots. */
  isMultipleCollectionFeatureEnabled: asBoolean,
  /** Changes nothing in the app: only events report it. */
  isMultipleCollectionEnabled: asBoolean,
  /** Whether the app looks for instant slots in a city, by city code. */
  isOnDemandEnabled: asMap(asBoolean),
})

export const asSelectSlotsPageConfig = asRecord({
  ...byUserAndCity(asSlotPageConfig),
  /** For moving an order to another day. */
  noOfDaysSlotsShown: asNumber,
})

export type SlotPageConfig = Read<typeof asSlotPageConfig>
type SelectSlotsPageConfig = Read<typeof asSelectSlotsPageConfig>

export const fastingMessage = {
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
