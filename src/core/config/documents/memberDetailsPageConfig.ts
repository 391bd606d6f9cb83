import { asSwitch, OFF, ON } from '@/core/config/documents/switches'
import { asRecord, asText, type Read } from '@/core/readers'

export const asMemberDetailsPageConfig = asRecord({
  title: asText,
  prescription: asSwitch,
  doctorTrust: asSwitch,
  specialInstructions: asSwitch,
  pricingDetails: asSwitch,
  coupons: asSwitch,
})

type MemberDetailsPageConfig = Read<typeof asMemberDetailsPageConfig>

export const memberDetailsPageConfig: MemberDetailsPageConfig = {
  title: 'Who is getting tested?',
  prescription: ON,
  doctorTrust: ON,
  specialInstructions: OFF,
  pricingDetails: OFF,
  coupons: OFF,
}
