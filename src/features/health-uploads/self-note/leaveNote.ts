import type { CustomerRelation } from '@/core/api/customerRecords'
import { closeInto, closeScreen, exchangeScreens, type NewScreen } from '@/core/navigation/stackChanges'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'

/**
 * After a note was saved or deleted, this opens the member's records. If the customer has already left the note, the
 * screens stay as they are. Going back from the editor doesn't save the note.
 */
export function leaveNote(screenKey: string, outcome: 'saved' | 'deleted', customer?: CustomerRelation) {
  tellRecordsChanged()
  const page: NewScreen = { name: 'HealthProfilePage', params: { customer, recordView: true } }
  // The timeline of the whole family doesn't say whose records to show, so the app goes back to it.
  if (!customer) closeScreen(screenKey)
  else if (outcome === 'saved') closeInto(screenKey, page)
  else exchangeScreens(screenKey, below => [...below, page])
}
