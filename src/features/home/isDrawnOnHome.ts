import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { isEmptyObject } from '@/ui/text/isEmptyObject'

/** Sections that Home doesn't draw keep an empty row, so the others keep their index. */
export function isDrawnOnHome({ key, data }: SectionConfig, hasActiveOrders: boolean): boolean {
  if (key === 'ActiveOrderSection') return hasActiveOrders
  return key === 'CompareCheckups' || !isEmptyObject(data)
}
