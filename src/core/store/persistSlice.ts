import type { Reducer, ReducersMapObject, Store } from '@reduxjs/toolkit'
import { fastStore } from '@/platform/storage/fastStore'

const VERSION = 1

type Persistence<State> = {
  key: string
  /** Only these are stored; all others start afresh. Without a list the whole slice is stored. */
  fields?: readonly (keyof State & string)[]
  /** Ignores the data that an older version of the app has stored. */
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

const persistedSlices = (reducers: object) =>
  Object.entries(reducers).filter(
    (entry): entry is [string, PersistedReducer<Slice>] => 'persistence' in entry[1],
  )

const initialOf = (reducer: PersistedReducer<Slice>) => reducer(undefined, { type: 'store/restore' })

/** The store begins with these: the initial state of each slice, with the stored fields over it. */
export function restoreSlices<State>(reducers: ReducersMapObject<State>): Partial<State> {
  const restored = persistedSlices(reducers).map(([name, reducer]) => [
    name,
    { ...initialOf(reducer), ...readStored(reducer.persistence) },
  ])
  return Object.fromEntries(restored)
}

/** Writes a persisted slice as soon as one of its stored fields has changed. Returns the function `stop`. */
export function persistChanges<State>(store: Pick<Store<State>, 'getState' | 'subscribe'>, reducers: object) {
  const slices = persistedSlices(reducers)
  const currentSlices = () => store.getState() as Record<string, Slice>
  let written = currentSlices()
  const stop = store.subscribe(() => {
    const before = written
    written = currentSlices()
    for (const [name, reducer] of slices) writeChanges(reducer, before[name]!, written[name]!)
  })
  return { stop }
}

function writeChanges(reducer: PersistedReducer<Slice>, before: Slice, now: Slice) {
  if (before === now) return
  const { key, fields } = reducer.persistence
  const stored = fields ?? Object.keys(now)
  if (!stored.some(field => before[field] !== now[field])) return
  const initial = initialOf(reducer)
  // A full phone refuses to write. After a logout the old text would stay, and the next start would sign the last
  // customer in again. So the text is removed first.
  if (stored.every(field => now[field] === initial[field])) fastStore.remove(key)
  const state = Object.fromEntries(stored.map(field => [field, now[field]]))
  fastStore.setText(key, JSON.stringify({ version: VERSION, state }))
}

function readStored({ key, forgetsOlderVersions }: Persistence<Slice>): Slice {
  try {
    const { version = -1, state = {} }: { version?: number; state?: Slice } = JSON.parse(
      fastStore.getText(key) ?? '{}',
    )
    return version < VERSION && forgetsOlderVersions ? {} : state
  } catch {
    return {}
  }
}
