import type { Reducer, Store } from '@reduxjs/toolkit'
import { fastStore } from '@/platform/fastStore'

const VERSION = 1

type Persistence<State> = {
  key: string
  /** Only these are stored; all others start afresh. Without a list the whole slice is stored. */
  fields?: readonly (keyof State & string)[]
  /** What an older version of the app stored is not taken over. */
  forgetsOlderVersions?: boolean
}

type PersistedReducer<State> = Reducer<State> & { persistence: Persistence<State> }

/** Marks a slice as one that survives a restart. */
export const persistSlice = <State extends object>(
  reducer: Reducer<State>,
  persistence: Persistence<State>,
): PersistedReducer<State> =>
  Object.assign((state: State | undefined, action: Parameters<typeof reducer>[1]) => reducer(state, action), {
    persistence,
  })

type Slice = Record<string, unknown>
type Reducers = Record<string, Reducer>

const persistedSlices = (reducers: Reducers) =>
  Object.entries(reducers).filter(
    (entry): entry is [string, PersistedReducer<Slice>] => 'persistence' in entry[1],
  )

/** The stored slices, each over its initial state: what the store begins with. */
export function restoreSlices(reducers: Reducers): Record<string, Slice> {
  const restored = persistedSlices(reducers).map(([name, reducer]) => {
    const initial = reducer(undefined, { type: 'store/restore' })
    return [name, { ...initial, ...readStored(reducer.persistence) }]
  })
  return Object.fromEntries(restored)
}

/** Writes each persisted slice whenever something that it stores has changed. */
export function persistChanges<State extends object>(store: Store<State>, reducers: Reducers) {
  const slices = persistedSlices(reducers)
  let written = store.getState() as Record<string, Slice>
  const stop = store.subscribe(() => {
    const state = store.getState() as Record<string, Slice>
    for (const [name, { persistence }] of slices) {
      const [before, now] = [written[name]!, state[name]!]
      const fields = persistence.fields ?? Object.keys({ ...before, ...now })
      if (before !== now && fields.some(field => before[field] !== now[field]))
        write(persistence.key, now, fields)
    }
    written = state
  })
  return { stop }
}

function write(key: string, slice: Slice, fields: readonly string[]) {
  const state = Object.fromEntries(fields.map(field => [field, slice[field]]))
  try {
    fastStore.setText(key, JSON.stringify({ version: VERSION, state }))
  } catch {
    // A full or locked store costs the customer a restart's memory, never the work under way.
  }
}

function readStored({ key, fields, forgetsOlderVersions }: Persistence<Slice>): Slice {
  try {
    const { version = -1, state } = JSON.parse(fastStore.getText(key) ?? '{}') as {
      version?: number
      state?: Slice
    }
    if (!state || (version < VERSION && forgetsOlderVersions)) return {}
    return fields
      ? Object.fromEntries(Object.entries(state).filter(([field]) => fields.includes(field)))
      : state
  } catch {
    return {}
  }
}
