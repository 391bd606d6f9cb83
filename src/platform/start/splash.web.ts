import type { Splash } from './splash.types'

/** The page draws the splash before any script of the app runs; see public/index.html. */
export const splash: Splash = { hide: () => document.getElementById('first-dots')?.remove() }
