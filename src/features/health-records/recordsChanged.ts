import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

const changes = createObservable(0)

/** Tells every list of health records that one was stored, changed or deleted elsewhere: they load anew. */
export const tellRecordsChanged = () => changes.set(changes.current() + 1)

/** Another number after each change. */
export const useRecordChanges = () => useSyncExternalStore(changes.subscribe, changes.current)
