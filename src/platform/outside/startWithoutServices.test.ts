import { smsCode } from '@/platform/device/input/smsCode'
import { attribution } from '@/platform/outside/analytics/attribution'
import { crashReporting } from '@/platform/outside/analytics/crashReporting'
import { engagement } from '@/platform/outside/analytics/engagement'
import { eventAnalytics } from '@/platform/outside/analytics/eventAnalytics'
import { productAnalytics } from '@/platform/outside/analytics/productAnalytics'
import { sessionRecording } from '@/platform/outside/analytics/sessionRecording'
import { payments } from './payments'
import { push } from './push'
import { realtimeDatabase } from './realtimeDatabase'
import { remoteConfig } from './remoteConfig'

// No native module exists here, as in a build that was given no keys.
test('the app starts without any outside service, and every question settles', async () => {
  push.setBackgroundHandler(async () => undefined)
  crashReporting.start({ codeBundleId: '', metadata: { version: '4.2.0' } })
  crashReporting.notify(new Error('a fault'))
  sessionRecording.start('project')
  payments.createHyperServices()
  payments.initiate('{}')
  expect(payments.isAvailable()).toBe(false)
  productAnalytics.start('token', { automaticEvents: true })
  attribution.start({ devKey: 'key', appId: 'app', isDebug: false, trackingWaitSeconds: 10 })
  const stops = [
    payments.onEvent(() => undefined),
    push.onMessage(() => undefined),
    attribution.onDeepLink(() => undefined),
    engagement.on('event', () => undefined),
    realtimeDatabase.watch('/path', () => undefined),
    smsCode.listen({ digits: 4, onCode: () => undefined, onTimeout: () => undefined }),
  ]
  stops.forEach(stop => stop())

  await eventAnalytics.logEvent('event', null)
  expect(await smsCode.appHashes()).toEqual([])
  const answers = [
    push.getFcmToken(),
    sessionRecording.sessionId(),
    sessionRecording.sessionUrl(),
    attribution.getDeviceId(),
    engagement.getId(),
  ]
  expect(await Promise.all(answers)).toEqual(answers.map(() => undefined))
  await expect(remoteConfig.fetchAndActivate()).rejects.toThrow()
  expect(await realtimeDatabase.read('/path')).toEqual({ exists: false, value: null })
})
