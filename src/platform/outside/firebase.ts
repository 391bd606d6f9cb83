/*
 * Gives access to four Firebase libraries, each loaded at the first call that needs it. The
 * imports at the top are only types, so no library code runs before its native part has been
 * found. Callers pass a function that receives the library, and get undefined if it is missing or
 * throws.
 */
import type * as Analytics from '@react-native-firebase/analytics'
import type * as Database from '@react-native-firebase/database'
import type * as Messaging from '@react-native-firebase/messaging'
import type * as RemoteConfig from '@react-native-firebase/remote-config'
import { optionalLibrary } from './optionalLibrary'

// All of Firebase needs this native part, which a build has when it was given Firebase's files.
const NATIVE_PART = 'RNFBAppModule'

/**
 * Each path is written out inside its `require`, because the bundler must find the library without
 * running the code.
 */
export const withMessaging = optionalLibrary(
  NATIVE_PART,
  () => require('@react-native-firebase/messaging') as typeof Messaging,
)
export const withRemoteConfig = optionalLibrary(
  NATIVE_PART,
  () => require('@react-native-firebase/remote-config') as typeof RemoteConfig,
)
export const withDatabase = optionalLibrary(
  NATIVE_PART,
  () => require('@react-native-firebase/database') as typeof Database,
)
export const withAnalytics = optionalLibrary(
  NATIVE_PART,
  () => require('@react-native-firebase/analytics') as typeof Analytics,
)
