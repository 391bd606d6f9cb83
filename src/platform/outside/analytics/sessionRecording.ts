/*
 * Starts Clarity's recording on the phone and gives the session's id and address. Both are asked
 * of the library only after a successful start, which `isStarted` remembers; an empty project id
 * leaves recording off.
 */
import type * as Clarity from '@microsoft/react-native-clarity'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { SessionRecording } from './sessionRecording.types'

const withClarity = optionalLibrary(
  'Clarity',
  () => require('@microsoft/react-native-clarity') as typeof Clarity,
)
let isStarted = false

export const sessionRecording: SessionRecording = {
  start(projectId) {
    if (!projectId) return
    withClarity(service => {
      service.initialize(projectId)
      // This comes after `initialize` on purpose: if that throws, `withClarity` swallows the error
      // and the flag stays false.
      isStarted = true
    })
  },
  sessionId: async () => (isStarted ? withClarity(service => service.getCurrentSessionId()) : undefined),
  sessionUrl: async () => (isStarted ? withClarity(service => service.getCurrentSessionUrl()) : undefined),
}
