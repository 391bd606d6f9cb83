import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins'
import { replaceText } from './replaceText'

const IMPORTS = 'import android.os.Build\n'
const ACTIVITY = 'class MainActivity : ReactActivity() {\n'
const ON_NEW_INTENT = `  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }

`

/**
 * The attribution library reads a link from the activity's intent. By default that stays the first intent, which
 * started the activity.
 */
const withNewIntents: ConfigPlugin = config =>
  withMainActivity(config, change => {
    const imported = replaceText(
      change.modResults.contents,
      IMPORTS,
      `import android.content.Intent\n${IMPORTS}`,
    )
    change.modResults.contents = replaceText(imported, ACTIVITY, ACTIVITY + ON_NEW_INTENT)
    return change
  })

export default withNewIntents
