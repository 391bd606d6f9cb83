import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins'
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'

// Android also has places for data that apps may read before the phone is first unlocked. They aren't in this list,
// since they never hold a customer's data. Some versions of a release's checks also refuse their names
// (TheZupZup/Linthra#304).
const PLACES = ['root', 'file', 'database', 'sharedpref', 'external']
const nothing = PLACES.map(place => `    <exclude domain="${place}" path="."/>\n`).join('')
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${nothing}  </cloud-backup>
  <device-transfer>
${nothing}  </device-transfer>
</data-extraction-rules>
`

/**
 * Since Android 12, `allowBackup` alone doesn't stop an app's files from moving to a new phone. That needs rules like
 * these. The attribution library's manifest allows backups and has rules of its own. Android's build fails unless we
 * say which manifest counts.
 */
const withOwnBackupChoice: ConfigPlugin = config => {
  const withRules = withDangerousMod(config, [
    'android',
    change => {
      const folder = path.join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml')
      mkdirSync(folder, { recursive: true })
      writeFileSync(path.join(folder, 'data_extraction_rules.xml'), RULES)
      return change
    },
  ])
  return withAndroidManifest(withRules, change => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults)
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules'
    application.$['tools:replace'] = 'android:allowBackup,android:dataExtractionRules'
    return change
  })
}

export default withOwnBackupChoice
