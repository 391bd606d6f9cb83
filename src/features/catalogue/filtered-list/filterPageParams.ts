import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'

/** The list shows the products of a tag, those that the customer booked before, or those that it is handed. */
export type FilterPageParams = {
  /** With it the tag is not asked for. Only a record's `products` are shown. */
  data?: { products?: readonly CatalogueProduct[] } | readonly unknown[] | null
  tagId?: string | number
  title?: string
  description?: string
  bannerUrl?: string
  isPreviouslyBooked?: boolean
  /** Of what was booked before: "all", or one type of product. */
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
