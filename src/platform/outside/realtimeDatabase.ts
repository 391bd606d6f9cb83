import type * as Database from '@react-native-firebase/database'
import { withDatabase } from './firebase'
import type { RealtimeDatabase, RealtimeValue } from './realtimeDatabase.types'

const asValue = (snapshot: { exists(): boolean; val(): unknown }): RealtimeValue => ({
  exists: snapshot.exists(),
  value: snapshot.val(),
})

/** Each value reads like this in a build without the database. */
const NO_VALUE: RealtimeValue = { exists: false, value: null }

/**
 * An earlier version told the library to keep a copy on the phone. The library goes on with it until it is told to
 * stop.
 */
function withoutCopy({ getDatabase, setPersistenceEnabled }: typeof Database) {
  const database = getDatabase()
  setPersistenceEnabled(database, false)
  return database
}

export const realtimeDatabase: RealtimeDatabase = {
  async read(path) {
    const snapshot = withDatabase(library => library.get(library.ref(withoutCopy(library), path)))
    return snapshot ? asValue(await snapshot) : NO_VALUE
  },
  watch(path, listener) {
    const stop = withDatabase(library =>
      library.onValue(library.ref(withoutCopy(library), path), snapshot => listener(asValue(snapshot))),
    )
    return stop ?? (() => undefined)
  },
}
