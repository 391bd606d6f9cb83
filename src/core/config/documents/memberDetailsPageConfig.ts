import type { Switch } from '@/core/config/documents/switches'
import { OFF, ON } from '@/core/config/documents/switches'

export type MemberDetailsPageConfig = {
  title: string
  prescription: Switch
  doctorTrust: Switch
  specialInstructions: Switch
  pricingDetails: Switch
  coupons: Switch
}

export const memberDetailsPageConfig: MemberDetailsPageConfig = {
  title: 'Who is getting tested?',
  prescription: ON,
  doctorTrust: ON,
  specialInstructions: OFF,
  pricingDetails: OFF,
  coupons: OFF,
}
