import { type ConfigPlugin, withAndroidManifest, withInfoPlist } from 'expo/config-plugins'

/**
 * Both phones tell an app whether a link can be opened only if the app has named the link's scheme beforehand.
 * `app.config.ts` lists the schemes.
 */
const withAskedSchemes: ConfigPlugin<{ schemes: string[] }> = (config, { schemes }) => {
  const withIos = withInfoPlist(config, change => {
    change.modResults.LSApplicationQueriesSchemes = schemes
    return change
  })
  return withAndroidManifest(withIos, change => {
    change.modResults.manifest.queries.push({
      intent: schemes.map(scheme => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    })
    return change
  })
}

export default withAskedSchemes
