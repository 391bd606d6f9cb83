import Constants from 'expo-constants'
import type { GivenSettings } from './givenSettings.types'

export const givenSettings: GivenSettings = Constants.expoConfig?.extra?.settings ?? {}
