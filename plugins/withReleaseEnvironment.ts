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
 * The phones' own builds read the settings again. Without them a release would use the local company, and have no
 * outside services. Xcode doesn't see the shell's environment, so it gets a copy.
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
      // `pod install` usually writes down where Node is, but not if this file exists. Xcode seldom finds Node by
      // itself.
      const node = exported('NODE_BINARY', process.execPath)
      writeFileSync(file, node + NAMES.map(name => exported(name, process.env[name])).join(''))
      return change
    },
  ])
}

export default withReleaseEnvironment
