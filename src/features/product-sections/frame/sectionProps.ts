import type { Ref } from 'react'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import type { Observable } from '@/core/observable'

/** A row of a page's list, as the list reports it. */
export type ViewedRow = { item?: SectionConfig; key?: string; index?: number | null; isViewable?: boolean }

/** Lets a page tell a section which row the customer has reached. */
export type SectionHandle = { setRecentViewItem(row?: ViewedRow): void }

/** The properties that a page gives each of its sections. */
export type SectionProps = {
  /** The section's whole record in the layout. */
  data: SectionConfig
  /** The location is still being found. */
  loading: boolean
  cityCode?: string
  /** The first name, or the empty text. */
  userName: string
  /** The row in the page's list, fixed rows included. */
  index: number
  /** For `useIsNear`. A section that waits for nothing leaves it unused. */
  ref?: Ref<SectionHandle>
  /** For `useIsInSight`. */
  rowsInSight?: Observable<ViewedRow[]>
}
