import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins'
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'

// The places that hold what an app may read before the phone is first unlocked aren't named: nothing of a customer's
// lies there, and some versions of a release's checks refuse their names (TheZupZup/Linthra#304).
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
 * Since Android 12 `allowBackup` alone doesn't keep an app's files from moving to a new phone: it takes such rules.
 * The attribution library's manifest allows backups and has rules of its own, and Android's build fails unless told
 * which hold.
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
