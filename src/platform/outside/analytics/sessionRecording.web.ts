/*
 * Creates a session id in the browser at `start` and reports it to the outside host. Without a
 * host there is no session, so id and address stay undefined.
 */
import { outsideServices } from '@/platform/outside/outsideServices.web'
import type { SessionRecording } from './sessionRecording.types'

let session: string | undefined

export const sessionRecording: SessionRecording = {
  start(projectId) {
    if (!outsideServices.isReachable) return
    session = crypto.randomUUID()
    outsideServices.report('clarity', { call: 'start', projectId, session })
  },
  sessionId: async () => session,
  sessionUrl: async () => session && `https://recordings.invalid/${session}`,
}
