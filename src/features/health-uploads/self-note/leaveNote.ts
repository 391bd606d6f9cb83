import type { CustomerRelation } from '@/core/api/customerRecords'
import { closeInto, closeScreen, exchangeScreens, type NewScreen } from '@/core/navigation/stackChanges'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'

/**
 * Leads from a note that was saved or deleted to the member's records. Once the customer has left the note, nothing
 * changes. Merely going back from the editor saves nothing.
 */
export function leaveNote(screenKey: string, outcome: 'saved' | 'deleted', customer?: CustomerRelation) {
  tellRecordsChanged()
  const page: NewScreen = { name: 'HealthProfilePage', params: { customer, recordView: true } }
  // A timeline of the whole family doesn't say whose records to show.
  if (!customer) closeScreen(screenKey)
  else if (outcome === 'saved') closeInto(screenKey, page)
  else exchangeScreens(screenKey, below => [...below, page])
}
