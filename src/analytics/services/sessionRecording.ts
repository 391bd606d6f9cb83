import { settings } from '@/core/settings'
import { sessionRecording } from '@/platform/outside/analytics/sessionRecording'

export function initializeClarity(): void {
  if (settings.ENV !== 'development') sessionRecording.start(settings.CLARITY_PROJECT_ID)
}

export const getClarityCurrentSessionId = () => sessionRecording.sessionId()
export const getClarityCurrentSessionUrl = () => sessionRecording.sessionUrl()
