import { type ConfigPlugin, withSettingsGradle } from 'expo/config-plugins'
import { readChanges } from './changeLibraries'

const CHANGE = `
providers.exec {
  workingDir(rootDir)
  commandLine("node", "../plugins/changeLibraries.js")
}.standardOutput.asText.get()
`

/** Each of Android's builds first changes the installed libraries, which may have been installed anew since the last. */
const withChangedLibraries: ConfigPlugin = config =>
  withSettingsGradle(config, change => {
    // Stops here, not in Android's build, when a library's new version can't be changed the same way.
    readChanges()
    change.modResults.contents += CHANGE
    return change
  })

export default withChangedLibraries
