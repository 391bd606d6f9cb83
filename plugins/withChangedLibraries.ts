import { type ConfigPlugin, withSettingsGradle } from 'expo/config-plugins'
import { readChanges } from './changeLibraries'

const CHANGE = `
providers.exec {
  workingDir(rootDir)
  commandLine("node", "../plugins/changeLibraries.js")
}.standardOutput.asText.get()
`

/**
 * Each of Android's builds first changes the installed libraries, since they may have been installed again after the
 * last build.
 */
const withChangedLibraries: ConfigPlugin = config =>
  withSettingsGradle(config, change => {
    // If a library's new version can't be changed in the same way, this stops here, and not later in Android's build.
    readChanges()
    change.modResults.contents += CHANGE
    return change
  })

export default withChangedLibraries
