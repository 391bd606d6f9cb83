import { type ConfigPlugin, withDangerousMod, withPodfile, withProjectBuildGradle } from 'expo/config-plugins'
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import { replaceText } from './replaceText'

type Account = { clientId: string }

const ANDROID_REPOSITORY = "    maven { url 'https://www.jitpack.io' }\n"
const ANDROID_PLUGINS = 'apply plugin: "expo-root-project"\n'
const IOS_POST_INSTALL = '  post_install do |installer|\n'
const IOS_ASSETS = `    payment_assets = File.join(__dir__, 'Pods/HyperSDK/Fuse.rb')
    system('ruby', payment_assets, 'false', chdir: __dir__, exception: true) if File.exist?(payment_assets)
`

const withAndroid: ConfigPlugin<Account> = (config, { clientId }) =>
  withProjectBuildGradle(config, change => {
    // Not an argument: those are packed into the app.
    const repository = process.env.PAYMENT_REPOSITORY
    const withRepository = replaceText(
      change.modResults.contents,
      ANDROID_REPOSITORY,
      `${ANDROID_REPOSITORY}    maven { url '${repository}' }\n`,
    )
    change.modResults.contents = replaceText(
      withRepository,
      ANDROID_PLUGINS,
      `ext.clientId = '${clientId}'\n\n${ANDROID_PLUGINS}`,
    )
    return change
  })

const withIos: ConfigPlugin<Account> = (config, { clientId }) => {
  const withAssets = withPodfile(config, change => {
    const { contents } = change.modResults
    change.modResults.contents = replaceText(contents, IOS_POST_INSTALL, IOS_POST_INSTALL + IOS_ASSETS)
    return change
  })
  return withDangerousMod(withAssets, [
    'ios',
    change => {
      const file = path.join(change.modRequest.platformProjectRoot, 'MerchantConfig.txt')
      writeFileSync(file, `clientId = ${clientId}\n`)
      return change
    },
  ])
}

/**
 * During their builds, both phones fetch this client's payment pages from the payment company. Android also fetches the
 * SDK itself.
 */
const withPaymentSdk: ConfigPlugin<Account> = (config, account) =>
  withIos(withAndroid(config, account), account)

export default withPaymentSdk
