/*
 * Plays the phone that the settings name: anything but "ios" gives Android, and a missing or zero
 * font scale gives 1.
 */
import { givenSettings } from '@/platform/start/givenSettings'
import type { System } from './system.types'

export const system: System = {
  os: givenSettings.BROWSER_PLAYS === 'ios' ? 'ios' : 'android',
  fontScale: Number(givenSettings.BROWSER_FONT_SCALE) || 1,
  pixelRatio: window.devicePixelRatio,
  windowSize: () => ({ width: window.innerWidth, height: window.innerHeight }),
}
