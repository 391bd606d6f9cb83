import { withDatabase } from './firebase'
import type { RealtimeDatabase, RealtimeValue } from './realtimeDatabase.types'

const asValue = (snapshot: { exists(): boolean; val(): unknown }): RealtimeValue => ({
  exists: snapshot.exists(),
  value: snapshot.val(),
})

/** What a build without the database finds everywhere. */
const NO_VALUE: RealtimeValue = { exists: false, value: null }

export const realtimeDatabase: RealtimeDatabase = {
  async read(path) {
    const snapshot = withDatabase(({ getDatabase, ref, get }) => get(ref(getDatabase(), path)))
    return snapshot ? asValue(await snapshot) : NO_VALUE
  },
  watch(path, listener) {
    const stop = withDatabase(({ getDatabase, ref, onValue }) =>
      onValue(ref(getDatabase(), path), snapshot => listener(asValue(snapshot))),
    )
    return stop ?? (() => undefined)
  },
}
