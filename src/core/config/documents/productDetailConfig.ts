import { asSwitch, ON } from '@/core/config/documents/switches'
import { asBoolean, asRecord, type Read } from '@/core/readers'

export const asProductDetailConfig = asRecord({
  enable: asBoolean,
  enable382: asBoolean,
  enableTestProductPage: asBoolean,
  enableCheckupProductPage: asBoolean,
  HeaderTitle: asSwitch,
  HeaderAlternate: asSwitch,
  HeaderDescription: asSwitch,
  HeaderParameters: asSwitch,
  HeaderPreRequisites: asSwitch,
  SampleRequired: asSwitch,
  Requisite: asSwitch,
  TestInclude: asSwitch,
  navigatingToTestPage: asSwitch,
  FloatingBookButton: asSwitch,
  checkupComparision: asSwitch,
})

export type ProductDetailConfig = Read<typeof asProductDetailConfig>

export const productDetailConfig: ProductDetailConfig = {
  enable: true,
  enable382: true,
  enableTestProductPage: true,
  enableCheckupProductPage: true,
  HeaderTitle: ON,
  HeaderAlternate: ON,
  HeaderDescription: ON,
  HeaderParameters: ON,
  HeaderPreRequisites: ON,
  SampleRequired: ON,
  Requisite: ON,
  TestInclude: ON,
  navigatingToTestPage: ON,
  FloatingBookButton: ON,
  checkupComparision: ON,
}
