import { engagement } from '@/platform/outside/analytics/engagement'

const PUSH_CLICKED = 'CleverTapPushNotificationClicked'

const EVENTS = [
  'CleverTapProfileDidInitialize',
  'CleverTapProfileSync',
  'CleverTapInAppNotificationDismissed',
  'CleverTapInboxDidInitialize',
  'CleverTapInboxMessagesDidUpdate',
  'CleverTapInboxMessageButtonTapped',
  'CleverTapInboxMessageTapped',
  'CleverTapDisplayUnitsLoaded',
  'CleverTapInAppNotificationButtonTapped',
  PUSH_CLICKED,
]

/**
 * So far the app doesn't need these events. A press on a push message opens the message's link, which comes back to the
 * app like any link from outside. `AppsFlyerManager` receives it, `deeplinks/screenOfLink.ts` finds its screen, and
 * `DeeplinkProvider` opens the screen.
 */
export function addCleverTapAPIListeners(onPushClick?: (data: unknown) => void): () => void {
  const removers = EVENTS.map(name =>
    engagement.on(name, data => {
      if (name === PUSH_CLICKED) onPushClick?.(data)
    }),
  )
  return () => removers.forEach(remove => remove())
}
