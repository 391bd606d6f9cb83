import type { TimelineFilter } from '@/core/api/health/healthProfileApi'

/** If a member is chosen, the first tab shows their name. */
export const RECORD_TABS = [
  { id: 'all', title: 'All Members', filter: { reports: true, consultations: true } },
  { id: 'bookmarked', title: 'Bookmarks', filter: { bookmarked: true, reports: true, consultations: true } },
  { id: 'reports', title: 'LAB REPORTS', filter: { reports: true } },
  { id: 'consultations', title: 'PRESCRIPTION', filter: { consultations: true } },
] as const satisfies { id: string; title: string; filter: TimelineFilter }[]

export type RecordTab = (typeof RECORD_TABS)[number]
