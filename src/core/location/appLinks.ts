import { DEFAULT_CITY_CODE } from '@/core/appConstants'
import type { CityRecord } from '@/core/location/cities'
import { settings } from '@/core/settings'

export const URL_SCHEME = 'ruvezidovazur://'
export const ONLY_ENGLISH_ALPHABETS_REGEX = /^[A-Za-z]+(?:\s+[A-Za-z]+)*$/
export const { ANDROID_PLAY_STORE_LINK, IOS_APP_STORE_LINK } = settings

/** The city the app works in while none can be found. */
export const DEFAULT_LOCATION: CityRecord = {
  id: 1,
  name: 'Bengaluru',
  city_code: DEFAULT_CITY_CODE,
  live: true,
  parent_city: DEFAULT_CITY_CODE,
}
