import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

/**
 * What the customer did with the rows of a list, by the rows' keys. A row's component can't keep it, since the list
 * reuses it for others. After a logout all rows are untouched again.
 */
export function createRowStates<State extends object>() {
  const UNTOUCHED: Partial<State> = {}
  const states = createObservable<{ session: number; byKey: ReadonlyMap<string, Partial<State>> }>({
    session: currentSession(),
    byKey: new Map(),
  })

  function all() {
    const { session, byKey } = states.current()
    return session === currentSession() ? byKey : new Map<string, Partial<State>>()
  }
  const of = (key: string) => all().get(key) ?? UNTOUCHED

  return {
    all,
    of,
    change: (key: string, changes: Partial<State>) =>
      states.set({ session: currentSession(), byKey: new Map(all()).set(key, { ...of(key), ...changes }) }),
    /** `read` gives the same value until it has changed: a fresh object each time would be drawn for ever. */
    useValue: <Value>(read: () => Value) => useSyncExternalStore(states.subscribe, read),
  }
}
