import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './splash.types'

// Without this the splash goes as soon as anything is drawn, and the loading animation would jump in.
SplashScreen.preventAutoHideAsync().catch(() => undefined)

export const splash: Splash = { hide: () => SplashScreen.hide() }
