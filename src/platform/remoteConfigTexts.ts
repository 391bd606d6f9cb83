/** The service delivers every document as a text, the defaults that it was given too. */
export const documentTexts = (documents: Record<string, unknown>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(documents).map(([key, document]) => [
      key,
      typeof document === 'string' ? document : JSON.stringify(document),
    ]),
  )
