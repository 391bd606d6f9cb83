/*
 * Keeps the engagement service in step with the signed-in customer. The component renders nothing;
 * its effects watch the user and login state and hand over the push token, set up the platform,
 * attach the message listeners and send the profile. `isEnabled` holds back only the token and the
 * setup.
 */
import { useEffect } from 'react'
import { addCleverTapAPIListeners } from '@/analytics/push/engagementListeners'
import { getFirebaseToken } from '@/analytics/push/pushToken'
import { notificationEventChanel } from '@/analytics/push/showMessages'
import { FirebaseSetUserProperty } from '@/analytics/services/firebaseAnalytics'
import { quietly } from '@/analytics/services/sendQueue'
import { useAppSelector } from '@/core/store/state'
import { system } from '@/platform/device/system'
import { engagement } from '@/platform/outside/analytics/engagement'

const CLEVERTAPCONSTANTS = {
  notificationChannel: {
    id: 'Velzin',
    name: 'Velzin',
    description: 'Notification channel for CleverTap',
    importance: 5,
    showBadge: true,
  },
}

/** Connects the engagement service. It learns who the customer is, and shows messages to them. */
export function CleverTapManager({ isEnabled }: { isEnabled: boolean }) {
  const { mobile_number: mobileNumber, uuid, first_name, last_name } = useAppSelector(state => state.user)
  const { isLoggedIn, has_onboarded } = useAppSelector(state => state.auth)

  useEffect(() => {
    if (isEnabled && system.os === 'android') getFirebaseToken(engagement.pushFcmRegistrationId)
  }, [isEnabled, mobileNumber])

  // Runs again after a login, a logout or a change of number, so every step in `setUp` has to bear
  // repetition.
  useEffect(() => {
    if (isEnabled) setUp()
  }, [isEnabled, isLoggedIn, mobileNumber])

  // Registers only once. After a second registration each message would show twice.
  useEffect(() => {
    const stopMessages = notificationEventChanel()
    const stopEvents = addCleverTapAPIListeners()
    // React runs this before the effect runs again for another number, so the old foreground and
    // event listeners are gone when the new ones are added.
    return () => {
      stopMessages()
      stopEvents()
    }
  }, [mobileNumber])

  useEffect(() => {
    // One missing value holds the whole profile back, so a customer without a last name gets none,
    // although only the first name is sent.
    if (!mobileNumber || !has_onboarded || !uuid || !first_name || !last_name) return
    // Expects the number without its country code: '9876543210' becomes '+919876543210'.
    const phone = `+91${mobileNumber}`
    engagement.profileSet({ Identity: phone, Phone: phone, uuid, Name: first_name, has_onboarded })
  }, [isLoggedIn, has_onboarded, mobileNumber, uuid, first_name, last_name])

  return null
}

function setUp() {
  // An iPhone asks here whether messages may be shown; Android does in `askForNotifications`.
  if (system.os === 'ios') engagement.registerForPush()
  else engagement.createNotificationChannel(CLEVERTAPCONSTANTS.notificationChannel)
  engagement.reportNetworkInfo(true)
  engagement.setDebugLevel(0)
  void quietly(async () => FirebaseSetUserProperty('ct_objectId', await engagement.getId()))
}
