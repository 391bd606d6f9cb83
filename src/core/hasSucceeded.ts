/** For callers that need neither the work's answer nor why it failed. */
export const hasSucceeded = (work: Promise<unknown>): Promise<boolean> =>
  work.then(
    () => true,
    () => false,
  )
