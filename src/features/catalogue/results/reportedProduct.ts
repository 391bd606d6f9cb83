import { appsFlyerEventParameters } from '@/analytics/services/appsFlyer'
import type { SearchCheckupResult, SearchTestResult } from '@/core/api/catalogueRecords'
import type { RecordId } from '@/core/api/customerRecords'
import type { ProductType } from '@/core/catalogue/catalogueProduct'

/** A result as events name it: by its id in the catalogue, not in the cart, and with the price paid. */
export type ReportedProduct = { type: ProductType; id?: RecordId; name: string; price?: number }

export const reportedTest = ({ id, testName, consumerPrice }: SearchTestResult): ReportedProduct => ({
  type: 'test',
  id,
  name: testName,
  price: consumerPrice,
})

export const reportedCheckup = ({
  id,
  packageName,
  consumerPrice,
}: SearchCheckupResult): ReportedProduct => ({
  type: 'checkup',
  id,
  name: packageName,
  price: consumerPrice,
})

/** A product in the parameters that each service renames for itself. */
export const productParameters = ({ type, id, name, price }: ReportedProduct) => ({
  productId: id,
  productName: name,
  productType: type,
  productPrice: price,
  currency: 'INR',
})

/** A product in the attribution service's parameters, which a viewed product sends to all services. */
export const viewParameters = (product: ReportedProduct) =>
  Object.fromEntries(
    Object.entries(productParameters(product)).map(([key, value]) => [
      appsFlyerEventParameters[key as keyof typeof appsFlyerEventParameters],
      value,
    ]),
  )
