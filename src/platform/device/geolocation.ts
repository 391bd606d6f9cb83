import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  watchPositionAsync,
  type LocationObject,
} from 'expo-location'
import type { Geolocation, PositionOptions } from './geolocation.types'
import { system } from './system'

/** The phone may still hold the position of its radio mast, some kilometres away. */
const EXACT_M = 100

export const geolocation: Geolocation = {
  async getPosition(options) {
    const { latitude, longitude } = ((await knownPosition(options)) ?? (await findPosition(options))).coords
    return { latitude, longitude }
  },
}

const knownPosition = ({ highAccuracy, maximumAgeMs }: PositionOptions) =>
  getLastKnownPositionAsync({ maxAge: maximumAgeMs, ...(highAccuracy && { requiredAccuracy: EXACT_M }) })

async function findPosition(options: PositionOptions): Promise<LocationObject> {
  // Android may ask the customer to switch location on. The time limit begins after the answer.
  await enableNetworkProviderAsync()
  const accuracy = options.highAccuracy ? Accuracy.Highest : Accuracy.Balanced
  let timer: ReturnType<typeof setTimeout> | undefined
  let following: ReturnType<typeof watchPositionAsync> | undefined
  try {
    return await new Promise((resolve, reject) => {
      timer = setTimeout(() => reject(new Error('No position was found in time.')), options.timeoutMs)
      getCurrentPositionAsync({ accuracy }).then(resolve, reject)
      if (system.os !== 'ios') return
      // An iPhone holds a single answer back for ten seconds, and hopes for a better one. A watcher gets its first
      // answer at once.
      following = watchPositionAsync({ accuracy }, found => {
        if (isGoodEnough(found, options)) resolve(found)
      })
    })
  } finally {
    clearTimeout(timer)
    following?.then(
      ({ remove }) => remove(),
      () => undefined,
    )
  }
}

const isGoodEnough = (
  { coords, timestamp }: LocationObject,
  { highAccuracy, maximumAgeMs }: PositionOptions,
) => Date.now() - timestamp <= maximumAgeMs && (!highAccuracy || (coords.accuracy ?? Infinity) <= EXACT_M)
