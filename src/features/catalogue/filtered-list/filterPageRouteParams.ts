import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'

/** The list shows the products of a tag, those that the customer booked before, or those that it is handed. */
export type FilterPageParams = {
  /** The products to show, instead of the tag's. Only a record's `products` are used. */
  data?: { products?: readonly CatalogueProduct[] } | readonly unknown[] | null
  tagId?: string | number
  title?: string
  description?: string
  bannerUrl?: string
  isPreviouslyBooked?: boolean
  /** Which products booked before are listed: "all", or one type. */
  productType?: string
  cityCode?: string
  /** The section that opens the list, for analytics. */
  sectionKey?: string
  bottomTabHidden?: boolean
}

declare module '@/core/navigation/routes' {
  interface Routes {
    FilterPage: FilterPageParams
  }
}
