import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location'
import type { Geolocation, PositionOptions } from './geolocation.types'

/** The phone may hold the place of its radio mast, some kilometres off. */
const EXACT_M = 100

async function findPosition({ highAccuracy, maximumAgeMs }: PositionOptions) {
  const known = await getLastKnownPositionAsync({
    maxAge: maximumAgeMs,
    ...(highAccuracy && { requiredAccuracy: EXACT_M }),
  })
  return known ?? getCurrentPositionAsync({ accuracy: highAccuracy ? Accuracy.Highest : Accuracy.Balanced })
}

export const geolocation: Geolocation = {
  async getPosition(options) {
    let timer: ReturnType<typeof setTimeout> | undefined
    const timeout = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => reject(new Error('No position was found in time.')), options.timeoutMs)
    })
    try {
      const { latitude, longitude } = (await Promise.race([findPosition(options), timeout])).coords
      return { latitude, longitude }
    } finally {
      clearTimeout(timer)
    }
  },
}
