import type { FastingMessage } from '@/core/config/documents/selectSlotsPageConfig'
import { fastingMessage } from '@/core/config/documents/selectSlotsPageConfig'

export type SelectAddressPageConfig = { title: string; fastingMessage: FastingMessage }

export const selectAddressPageConfig: SelectAddressPageConfig = {
  title: 'Where shall we collect your sample?',
  fastingMessage,
}
