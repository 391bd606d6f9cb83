/** For callers that need neither the answer nor the reason for a failure. */
export const hasSucceeded = (work: Promise<unknown>): Promise<boolean> =>
  work.then(
    () => true,
    () => false,
  )
