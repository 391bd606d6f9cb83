import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
} from 'expo/config-plugins'
import { replaceText } from './replaceText'

const ANDROID_START = '    super.onCreate()\n'
const IOS_START = '    let delegate = ReactNativeDelegate()\n'

const withAndroid: ConfigPlugin<{ apiKey: string }> = (config, { apiKey }) => {
  const withKey = withAndroidManifest(config, change => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults)
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.bugsnag.android.API_KEY',
      apiKey,
    )
    return change
  })
  return withMainApplication(withKey, change => {
    const start = `${ANDROID_START}    com.bugsnag.android.Bugsnag.start(this)\n`
    change.modResults.contents = replaceText(change.modResults.contents, ANDROID_START, start)
    return change
  })
}

const withIos: ConfigPlugin<{ apiKey: string }> = (config, { apiKey }) => {
  const withKey = withInfoPlist(config, change => {
    change.modResults.bugsnag = { apiKey }
    return change
  })
  return withAppDelegate(withKey, change => {
    // Finds the class by its name, since the right import depends on how the pods are linked.
    const start = `    _ = (NSClassFromString("Bugsnag") as AnyObject?)?.perform(NSSelectorFromString("start"))\n`
    change.modResults.contents = replaceText(change.modResults.contents, IOS_START, start + IOS_START)
    return change
  })
}

/** Starts crash reporting together with the process. The library's script only connects to it later. */
const withBugsnag: ConfigPlugin<{ apiKey: string }> = (config, options) =>
  withIos(withAndroid(config, options), options)

export default withBugsnag
