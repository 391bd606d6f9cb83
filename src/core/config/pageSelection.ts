import type { ByUserAndCity, ConfigUserType } from '@/core/config/documents/byUserAndCity'
import type { PageConfig } from '@/core/config/documents/pages/pageConfig'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { lookUp } from '@/core/plainObjects'
import type { RootState } from '@/core/store/state'

export type PageLayout = PageConfig & { sections: SectionConfig[] }

/** Customers whose number of orders isn't known count as new. */
export const selectConfigUserType = (state: RootState): ConfigUserType =>
  (state.user.order_count_data?.app_order_count ?? 0) > 0 ? 'oldUser' : 'newUser'

/** A copy of a document's entry for this customer: the city's own, else the default, else an empty one. */
export function selectByUserTypeAndCity<Entry extends object>(
  document: ByUserAndCity<Entry> | undefined,
  userType: ConfigUserType,
  cityCode: string,
): Partial<Entry> {
  const entries = document?.[userType]
  return { ...(lookUp(entries, cityCode) ?? entries?.default) }
}

export function pageLayout(entry: PageConfig): PageLayout {
  const enabled = entry.sections?.filter(section => section.enable) ?? []
  return { ...entry, sections: enabled.sort((one, other) => place(one) - place(other)) }
}

const place = ({ order }: SectionConfig): number => order ?? Number.MAX_VALUE
