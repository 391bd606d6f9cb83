import { useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

/**
 * Keeps the customer's changes to the rows of a list, by the rows' keys. A row's component can't keep them, since the
 * list reuses it for other rows. A logout forgets all of them.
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
    /**
     * `read` must return the same value until it has changed. If it returned a fresh object each time, React would draw
     * for ever.
     */
    useValue: <Value>(read: () => Value) => useSyncExternalStore(states.subscribe, read),
  }
}
