import { onRemoteMessage } from '@/analytics/push/showMessages'
import { initializeClarity } from '@/analytics/services/sessionRecording'
import { bugsnagStart } from '@/core/crashReports'
import { push } from '@/platform/outside/push'

/** This must run before any screen. It also runs if the system starts the app without a screen, for a message. */
export function startServices(): void {
  push.setBackgroundHandler(async message => onRemoteMessage(message))
  bugsnagStart()
  initializeClarity()
}
