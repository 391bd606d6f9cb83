import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins'
import { replaceText } from './replaceText'

const EVERYBODYS_KEY = `\
            // Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug
`

/** A relative path starts at the project's folder, above Gradle's. */
const OWN_KEY = `
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            storeFile = keystore ? rootDir.parentFile.toPath().resolve(keystore).toFile() : null
            storePassword = System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias = System.getenv('ANDROID_KEY_ALIAS')
            keyPassword = System.getenv('ANDROID_KEY_PASSWORD')
        }`

/** Only releases need the key. Other builds in the same project work without it. */
const CHECK = `
gradle.taskGraph.whenReady { graph ->
    def names = ['ANDROID_KEYSTORE', 'ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_ALIAS', 'ANDROID_KEY_PASSWORD']
    def missing = names.findAll { !System.getenv(it) }
    if (missing && graph.hasTask(':app:preReleaseBuild'))
        throw new GradleException('Set ' + missing.join(', ') + ' in the environment of this build: a release is signed with them.')
}
`

/**
 * By default the generated project signs releases with a key that everybody has. Gradle reads the company's key from
 * its own environment. Don't put the passwords into `settings.json`: its values are packed into the app.
 */
const withReleaseKey: ConfigPlugin = config =>
  withAppBuildGradle(config, change => {
    const { contents } = change.modResults
    const signed = replaceText(contents, EVERYBODYS_KEY, '            signingConfig signingConfigs.release\n')
    change.modResults.contents = replaceText(signed, 'signingConfigs {', `signingConfigs {${OWN_KEY}`) + CHECK
    return change
  })

export default withReleaseKey
