import { asMessageWithVariable } from '@/core/config/documents/placeholders'
import { fastingMessage } from '@/core/config/documents/selectSlotsPageConfig'
import { asRecord, asText, type Read } from '@/core/readers'

// No screen reads this document.

export const asSelectAddressPageConfig = asRecord({ title: asText, fastingMessage: asMessageWithVariable })

type SelectAddressPageConfig = Read<typeof asSelectAddressPageConfig>

export const selectAddressPageConfig: SelectAddressPageConfig = {
  title: 'Where shall we collect your sample?',
  fastingMessage,
}
