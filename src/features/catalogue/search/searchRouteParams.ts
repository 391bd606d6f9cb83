import type { ProductType } from '@/core/catalogue/catalogueProduct'
import type { ScreenProps } from '@/core/navigation/routes'
import type { CartPatient } from '@/features/cart/patients/newPatient'

export type SearchParams = {
  /** The tab shown first, "test" or "checkup". Links may carry any text here. */
  activeTab?: string
  autoFocus?: boolean
  bottomTabHidden?: boolean
  /** If this is set, the search shows and changes only this patient's items. */
  memberId?: string
  /** "MemberDetails" if the search has replaced that screen, which then gets all parameters back. */
  from?: string
  selectedPatientWithOldData?: CartPatient
}

declare module '@/core/navigation/routes' {
  interface Routes {
    Search: SearchParams | undefined
  }
}

export type SearchRoute = ScreenProps<'Search'>['route']

export const openingTabOf = (params?: SearchParams): ProductType =>
  params?.activeTab === 'test' ? 'test' : 'checkup'
