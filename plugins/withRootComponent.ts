import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins'
import { replaceText } from './replaceText'

const IOS_DELEGATE = `class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {
`

/** Generated projects start the component "main", but our component has another name. */
const withRootComponent: ConfigPlugin<{ name: string }> = (config, { name }) => {
  const withAndroid = withMainActivity(config, change => {
    const { contents } = change.modResults
    change.modResults.contents = replaceText(
      contents,
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${name}"`,
    )
    return change
  })
  return withAppDelegate(withAndroid, change => {
    const { contents } = change.modResults
    const named = `${IOS_DELEGATE}  let reactNativeFactoryModuleName = "${name}"\n\n`
    change.modResults.contents = replaceText(contents, IOS_DELEGATE, named)
    return change
  })
}

export default withRootComponent
