import type { RecordId } from '@/core/api/customerRecords'
import type { ScreenProps } from '@/core/navigation/routes'

export type ProductPageParams = {
  /** "test" or "checkup". Links may carry any text here. */
  type?: string
  /** The public id: a test's `velzinTestId`, a checkup's `velzinPackageId`. */
  productId?: RecordId
  /** If this is set, only this patient of the cart gets the product. */
  memberId?: string
  bottomTabHidden?: boolean
}

declare module '@/core/navigation/routes' {
  interface Routes {
    ProductPage: ProductPageParams | undefined
    NewProductPage: ProductPageParams | undefined
  }
}

export type ProductRoute = ScreenProps<'ProductPage' | 'NewProductPage'>['route']
