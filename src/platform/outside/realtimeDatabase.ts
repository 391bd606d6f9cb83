import { withDatabase } from './firebase'
import type { RealtimeDatabase, RealtimeValue } from './realtimeDatabase.types'

const asValue = (snapshot: { exists(): boolean; val(): unknown }): RealtimeValue => ({
  exists: snapshot.exists(),
  value: snapshot.val(),
})

export const realtimeDatabase: RealtimeDatabase = {
  keepOffline() {
    withDatabase(({ getDatabase, setPersistenceEnabled }) => setPersistenceEnabled(getDatabase(), true))
  },
  async read(path) {
    const snapshot = withDatabase(({ getDatabase, ref, get }) => get(ref(getDatabase(), path)))
    if (!snapshot) throw new Error('This build has no realtime database.')
    return asValue(await snapshot)
  },
  watch(path, listener) {
    const stop = withDatabase(({ getDatabase, ref, onValue }) =>
      onValue(ref(getDatabase(), path), snapshot => listener(asValue(snapshot))),
    )
    return stop ?? (() => undefined)
  },
}
