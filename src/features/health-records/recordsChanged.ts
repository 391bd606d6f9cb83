import { useSyncExternalStore } from 'react'
import { createObservable, type Observable } from '@/core/observable'

const changes = createObservable(0)
const cardDeletions = createObservable(0)

const tell = (told: Observable<number>) => told.set(told.current() + 1)
const useCount = ({ subscribe, current }: Observable<number>) => useSyncExternalStore(subscribe, current)

/** Tells whatever shows health records that one was stored, changed or deleted elsewhere: it loads anew. */
export const tellRecordsChanged = () => tell(changes)

/** A deleted card leaves all lists of cards by itself. Whatever else shows its record, or values from it, loads anew. */
export const tellCardDeleted = () => tell(cardDeletions)

/** For lists of cards: another number after each change. */
export const useRecordChanges = () => useCount(changes)

/** For all others: another number also after the deletion of a card. */
export const useChangesAndDeletions = () => useCount(changes) + useCount(cardDeletions)
