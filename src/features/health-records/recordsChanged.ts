import { useSyncExternalStore } from 'react'
import { createObservable, type Observable } from '@/core/observable'

const changes = createObservable(0)
const cardDeletions = createObservable(0)
const uploads = createObservable(0)

const tell = (told: Observable<number>) => told.set(told.current() + 1)
const useCount = ({ subscribe, current }: Observable<number>) => useSyncExternalStore(subscribe, current)

/**
 * Call this after a record was stored, changed or deleted outside the lists of cards. All views of records load again.
 */
export const tellRecordsChanged = () => tell(changes)

/** Call this after a card was deleted. Lists of cards hide it by themselves. Other views of its data load again. */
export const tellCardDeleted = () => tell(cardDeletions)

/** Call this when the upload of a report begins. Afterwards it must show in each list, whatever filter was chosen. */
export const tellReportUpload = () => tell(uploads)

/** Returns a new number for each upload of a report. */
export const useReportUploads = () => useCount(uploads)

/** For lists of cards. Returns a new number after each change. */
export const useRecordChanges = () => useCount(changes)

/** For all other views. Returns a new number after each change, and after the deletion of a card. */
export const useChangesAndDeletions = () => useCount(changes) + useCount(cardDeletions)
