import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './splash.types'

/** Otherwise the splash goes as soon as anything is drawn, and the loading animation jumps in. */
export const keepSplash = () => void SplashScreen.preventAutoHideAsync().catch(() => undefined)

export const splash: Splash = { hide: () => SplashScreen.hide() }
