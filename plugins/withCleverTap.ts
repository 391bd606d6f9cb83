import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
} from 'expo/config-plugins'
import { replaceText } from './replaceText'

type Account = { accountId: string; token: string; region: string }

/** Otherwise the service stores name, number and e-mail on the phone in clear text, even after a logout. */
const ENCRYPTED = '1'

const ANDROID_START = '    super.onCreate()\n'
const IOS_IMPORTS = 'import React\n'
const IOS_START = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n'

const withAndroid: ConfigPlugin<Account> = (config, { accountId, token, region }) => {
  const withAccount = withAndroidManifest(config, change => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults)
    const add = (name: string, value: string) =>
      AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, name, value)
    add('CLEVERTAP_ACCOUNT_ID', accountId)
    add('CLEVERTAP_TOKEN', token)
    add('CLEVERTAP_REGION', region)
    add('CLEVERTAP_ENCRYPTION_LEVEL', ENCRYPTED)
    // The picture that app.config.ts gives all notifications.
    add('CLEVERTAP_NOTIFICATION_ICON', 'notification_icon')
    return change
  })
  return withMainApplication(withAccount, change => {
    // This must start before everything else. Otherwise a press on a notification gets lost if it starts the app.
    const start = `    com.clevertap.android.sdk.ActivityLifecycleCallback.register(this)
    com.clevertap.react.CleverTapRnAPI.initReactNativeIntegration(this)
`
    change.modResults.contents = replaceText(change.modResults.contents, ANDROID_START, start + ANDROID_START)
    return change
  })
}

const withIos: ConfigPlugin<Account> = (config, { accountId, token, region }) => {
  const withAccount = withInfoPlist(config, change => {
    Object.assign(change.modResults, {
      CleverTapAccountID: accountId,
      CleverTapToken: token,
      CleverTapRegion: region,
      CleverTapEncryptionLevel: ENCRYPTED,
    })
    return change
  })
  return withAppDelegate(withAccount, change => {
    const imports = `${IOS_IMPORTS}import CleverTapReact\nimport CleverTapSDK\n`
    const start = `    CleverTap.autoIntegrate()
    CleverTapReactManager.sharedInstance()?.applicationDidLaunch(options: launchOptions)

`
    const withImports = replaceText(change.modResults.contents, IOS_IMPORTS, imports)
    change.modResults.contents = replaceText(withImports, IOS_START, start + IOS_START)
    return change
  })
}

/** Gives the messaging service its account and starts it with the process. */
const withCleverTap: ConfigPlugin<Account> = (config, account) =>
  withIos(withAndroid(config, account), account)

export default withCleverTap
