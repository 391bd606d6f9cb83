let controller = new AbortController()

/** Whatever is being downloaded for the customer of the moment. */
export const downloadsOnTheWay = {
  /** To be taken when a download begins. */
  signal: () => controller.signal,
  cancel() {
    controller.abort()
    controller = new AbortController()
  },
}
