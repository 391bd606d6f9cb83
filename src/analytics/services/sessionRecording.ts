import { settings } from '@/core/settings'
import { sessionRecording } from '@/platform/outside/analytics/sessionRecording'

const LOOKUP_LIMIT_MS = 1_000

export function initializeClarity(): void {
  if (settings.ENV !== 'development') sessionRecording.start(settings.CLARITY_PROJECT_ID)
}

export const getClarityCurrentSessionId = () => inTime(sessionRecording.sessionId())
export const getClarityCurrentSessionUrl = () => inTime(sessionRecording.sessionUrl())

/** Events go out in order, so one lookup without an end would hold back all that come later. */
const inTime = <Answer>(lookup: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const limit = setTimeout(() => reject(new Error('Session recording gave no answer.')), LOOKUP_LIMIT_MS)
    void lookup.then(resolve, reject).finally(() => clearTimeout(limit))
  })
