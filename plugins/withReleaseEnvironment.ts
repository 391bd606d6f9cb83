import { type ConfigPlugin, withDangerousMod, withPodfile, withProjectBuildGradle } from 'expo/config-plugins'
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import known from '../settings.json'

const NAMES = [
  'PATIENT_RELEASE',
  'PAYMENT_REPOSITORY',
  ...Object.keys(known.needed),
  ...Object.keys(known.optional),
]
const REFUSAL = 'A release is built in the same environment as its native project.'

const exported = (name: string, value = '') => `export ${name}='${value.replaceAll("'", `'\\''`)}'\n`

/**
 * The phones' own builds read the settings again. Without them a release would ask the local company, and lack the
 * outside services. Xcode knows nothing of the shell's environment, so it is given a copy.
 */
const withReleaseEnvironment: ConfigPlugin = config => {
  const withAndroid = withProjectBuildGradle(config, change => {
    change.modResults.contents += `\nif (System.getenv('PATIENT_RELEASE') != '1') throw new GradleException('${REFUSAL}')\n`
    return change
  })
  const withPods = withPodfile(withAndroid, change => {
    const { contents } = change.modResults
    change.modResults.contents = `raise '${REFUSAL}' unless ENV['PATIENT_RELEASE'] == '1'\n\n${contents}`
    return change
  })
  return withDangerousMod(withPods, [
    'ios',
    change => {
      const file = path.join(change.modRequest.platformProjectRoot, '.xcode.env.local')
      // Where this file exists already, `pod install` doesn't write down where Node is, and Xcode seldom finds it alone.
      const node = exported('NODE_BINARY', process.execPath)
      writeFileSync(file, node + NAMES.map(name => exported(name, process.env[name])).join(''))
      return change
    },
  ])
}

export default withReleaseEnvironment
