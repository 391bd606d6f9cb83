import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

/** The attribution library's manifest allows backups. Ours doesn't, and Android's build fails unless told which holds. */
const withOwnBackupChoice: ConfigPlugin = config =>
  withAndroidManifest(config, change => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults)
    application.$['tools:replace'] = 'android:allowBackup'
    return change
  })

export default withOwnBackupChoice
