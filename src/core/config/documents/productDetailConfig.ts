import type { Switch } from '@/core/config/documents/switches'
import { ON } from '@/core/config/documents/switches'

type Block =
  | 'HeaderTitle'
  | 'HeaderAlternate'
  | 'HeaderDescription'
  | 'HeaderParameters'
  | 'HeaderPreRequisites'
  | 'SampleRequired'
  | 'Requisite'
  | 'TestInclude'
  | 'navigatingToTestPage'
  | 'FloatingBookButton'
  | 'checkupComparision'

export type ProductDetailConfig = Record<Block, Switch> & {
  enable: boolean
  enable382: boolean
  enableTestProductPage: boolean
  enableCheckupProductPage: boolean
}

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
