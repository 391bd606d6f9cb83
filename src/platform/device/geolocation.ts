import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location'
import type { Geolocation, PositionOptions } from './geolocation.types'

async function findPosition({ highAccuracy, maximumAgeMs }: PositionOptions) {
  const known = await getLastKnownPositionAsync({ maxAge: maximumAgeMs })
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
