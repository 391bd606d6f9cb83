import type { Delivered } from '@/core/config/delivered'
import type { ByCity, ConfigUserType } from '@/core/config/documents/byUserAndCity'
import type { PageConfig, SectionConfig } from '@/core/config/documents/pages/pageConfig'
import { isRecord } from '@/core/records'
import type { RootState } from '@/core/store/state'

export type PageSection = Delivered<SectionConfig>
export type PageLayout = Delivered<PageConfig> & { sections: PageSection[] }

/** Customers whose number of orders isn't known count as new. */
export const selectConfigUserType = (state: RootState): ConfigUserType =>
  (state.user.order_count_data?.app_order_count ?? 0) > 0 ? 'oldUser' : 'newUser'

/** A copy of a document's entry for this customer: the city's own, else the default, else an empty one. */
export function selectByUserTypeAndCity<Entry extends object>(
  document: Partial<Record<ConfigUserType, Partial<ByCity<Entry>>>> | undefined,
  userType: ConfigUserType,
  cityCode: string,
): Partial<Entry> {
  const entries = document?.[userType]
  if (!isRecord(entries)) return {}
  // The city's own entry counts even when it is empty: that is how a page is emptied for one city.
  const entry = cityCode in entries ? entries[cityCode] : entries.default
  return isRecord(entry) ? { ...entry } : {}
}

export function pageLayout(entry: Delivered<PageConfig>): PageLayout {
  const sections = Array.isArray(entry.sections) ? entry.sections : []
  const enabled = sections.filter(section => section?.enable === true)
  return { ...entry, sections: enabled.sort((one, other) => place(one) - place(other)) }
}

const place = ({ order }: PageSection): number => (typeof order === 'number' ? order : Number.MAX_VALUE)
