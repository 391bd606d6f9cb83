/**
 * Waits until the browser has nothing else to do, but at most two seconds. Safari can't tell, so there it waits a
 * moment.
 */
export const quietMoment = () =>
  new Promise<void>(resolve => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve(), { timeout: 2_000 })
    else setTimeout(resolve, 200)
  })
