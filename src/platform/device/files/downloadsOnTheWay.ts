let controller = new AbortController()

/** The downloads of the customer who is signed in. */
export const downloadsOnTheWay = {
  /** Take this when a download begins. */
  signal: () => controller.signal,
  cancel() {
    controller.abort()
    controller = new AbortController()
  },
}
