import type { CustomerRelation } from '@/core/api/customerRecords'
import { closeInto, closeScreen, exchangeScreens, type NewScreen } from '@/core/navigation/stackChanges'
import { noteChanges } from '@/features/health-records/timeline/useTimeline'

/**
 * Leads from a note that was saved or deleted to the member's records. Once the customer has left the note, nothing
 * changes. Merely going back from the editor saves nothing.
 */
export function leaveNote(screenKey: string, outcome: 'saved' | 'deleted', customer?: CustomerRelation) {
  noteChanges.set(noteChanges.current() + 1)
  const page: NewScreen = { name: 'HealthProfilePage', params: { customer, recordView: true } }
  // A timeline of the whole family doesn't say whose records to show.
  if (!customer) closeScreen(screenKey)
  else if (outcome === 'saved') closeInto(screenKey, page)
  else exchangeScreens(screenKey, below => [...below, page])
}
