/** What the app asks of the phone it runs on. In the browser the settings answer, so that either phone can be played. */
export type System = {
  os: 'android' | 'ios'
  /** The user's text size, 1 at the normal setting. Read once at start. */
  fontScale: number
  /** Device pixels per point. */
  pixelRatio: number
  windowSize(): { width: number; height: number }
}
