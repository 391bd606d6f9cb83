import { onRemoteMessage } from '@/analytics/push/showMessages'
import { initializeClarity } from '@/analytics/services/sessionRecording'
import { bugsnagStart } from '@/core/crashReports'
import { push } from '@/platform/outside/push'

/** What must run before any screen, and also when the system starts the app without one, for a message. */
export function startServices(): void {
  push.setBackgroundHandler(async message => onRemoteMessage(message))
  bugsnagStart()
  initializeClarity()
}
