import { givenSettings } from '@/platform/start/givenSettings'
import known from '../../settings.json'

type Needed = keyof typeof known.needed
type Optional = keyof typeof known.optional

/** Hosts, keys and links of this build. All are texts; an optional one that was not given is empty. */
type Settings = Readonly<Record<Needed | Optional, string>>

function readSettings(given: Record<string, unknown>): Settings {
  const missing = Object.keys(known.needed).filter(key => !isText(given[key]))
  if (missing.length > 0) throw new Error(`The app’s settings lack ${missing.join(', ')}.`)
  const keys = [...Object.keys(known.needed), ...Object.keys(known.optional)]
  return Object.fromEntries(keys.map(key => [key, isText(given[key]) ? given[key] : ''])) as Settings
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

export const settings = readSettings(givenSettings)

/** Builds for testers. Their actions must not count as customers' actions. */
export const isTestBuild = () => ['staging', 'development', 'preprod'].includes(settings.ENV)
