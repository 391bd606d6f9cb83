let controller = new AbortController()

/** Whatever is being downloaded for the customer of the moment. */
export const downloadsOnTheWay = {
  /** For one download, from its beginning on. */
  signal: () => controller.signal,
  cancel() {
    controller.abort()
    controller = new AbortController()
  },
}
