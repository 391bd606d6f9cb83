/**
 * Facts about the phone that the app runs on. In the browser they come from the settings, which can play either phone.
 */
export type System = {
  os: 'android' | 'ios'
  /** The user's text size, 1 at the normal setting. Read once at start. */
  fontScale: number
  /** Device pixels per point. */
  pixelRatio: number
  windowSize(): { width: number; height: number }
}
