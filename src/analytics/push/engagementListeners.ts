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

/** Listens to the service's own events; a press on a notification may mean something to the caller. */
export function addCleverTapAPIListeners(onPushClick?: (data: unknown) => void): () => void {
  const removers = EVENTS.map(name =>
    engagement.on(name, data => {
      if (name === PUSH_CLICKED) onPushClick?.(data)
    }),
  )
  return () => removers.forEach(remove => remove())
}
