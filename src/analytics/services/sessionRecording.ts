import { settings } from '@/core/settings'
import { sessionRecording } from '@/platform/outside/analytics/sessionRecording'

const LOOKUP_LIMIT_MS = 1_000

export function initializeClarity(): void {
  if (settings.ENV !== 'development') sessionRecording.start(settings.CLARITY_PROJECT_ID)
}

export const getClarityCurrentSessionId = () => inTime(sessionRecording.sessionId())
export const getClarityCurrentSessionUrl = () => inTime(sessionRecording.sessionUrl())

/** Events are sent in order. If one of these questions never got an answer, it would hold back all later events. */
const inTime = <Answer>(lookup: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const limit = setTimeout(() => reject(new Error('Session recording gave no answer.')), LOOKUP_LIMIT_MS)
    void lookup.then(resolve, reject).finally(() => clearTimeout(limit))
  })
