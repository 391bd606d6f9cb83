/** A moment in which nothing else is to be done, or two seconds from now. Safari has no idle callback. */
export const quietMoment = () =>
  new Promise<void>(resolve => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve(), { timeout: 2_000 })
    else setTimeout(resolve, 200)
  })
