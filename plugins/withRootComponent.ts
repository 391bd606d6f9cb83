import { type ConfigPlugin, withAppDelegate, withMainActivity } from 'expo/config-plugins'
import { replaceText } from './replaceText'

const IOS_START = `      withModuleName: "main",
      in: window,
`

/** Generated projects start the component "main"; ours has a name, and is told when the start is only for a message. */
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
    const start = `      withModuleName: "${name}",
      in: window,
      initialProperties: ["isHeadless": application.applicationState == .background],
`
    change.modResults.contents = replaceText(change.modResults.contents, IOS_START, start)
    return change
  })
}

export default withRootComponent
