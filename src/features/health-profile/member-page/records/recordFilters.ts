/*
 * Ties each filter of the records bar to the flags that `useRecords` adds to its timeline request,
 * where empty flags leave the records unfiltered.
 */
import type { TimelineFilter } from '@/core/api/health/healthProfileApi'

/** The filters, in the order of the bar. */
export const RECORD_FILTERS = [
  { id: 'all', title: 'ALL RECORDS', flags: {} },
  { id: 'bookmarked', title: 'Bookmarks', flags: { bookmarked: true } },
  { id: 'reports', title: 'LAB REPORTS', flags: { reports: true } },
  { id: 'consultations', title: 'DOCTOR PRESCRIPTION', flags: { consultations: true } },
  { id: 'selfNotes', title: 'SELF NOTES', flags: { selfNotes: true } },
  { id: 'vitals', title: 'SELF TEST', flags: { vitals: true } },
] as const satisfies { id: string; title: string; flags: TimelineFilter }[]

/**
 * The union of the ids above, so a new entry extends it by itself.
 */
export type RecordFilterId = (typeof RECORD_FILTERS)[number]['id']
