import { outsideServices } from './outsideServices.web'
import type { RealtimeDatabase, RealtimeValue } from './realtimeDatabase.types'

const read = async (path: string) =>
  (await outsideServices.get(`/realtime/?path=${encodeURIComponent(path)}`)) as RealtimeValue

const tidy = (path: string) => path.replace(/^\/+|\/+$/g, '')

export const realtimeDatabase: RealtimeDatabase = {
  read,
  watch(path, listener) {
    let isWatching = true
    let hasChanged = false
    const stop = outsideServices.on('realtime', data => {
      const change = data as RealtimeValue & { path: string }
      if (tidy(change.path) !== tidy(path)) return
      hasChanged = true
      listener({ exists: change.exists, value: change.value })
    })
    // If a change has come meanwhile, it is newer than this first value.
    read(path).then(
      value => isWatching && !hasChanged && listener(value),
      () => undefined,
    )
    return () => {
      isWatching = false
      stop()
    }
  },
}
