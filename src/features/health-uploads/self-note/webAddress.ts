const WEB_ADDRESS = /^https?:\/\/[^\s/?#:@]+\.[^\s/?#:@]+(:\d+)?([/?#]\S*)?$/i

/** Reads a web address as people type it, mostly without "https://". Returns undefined for any other text. */
export function readWebAddress(text: string): string | undefined {
  const typed = text.trim()
  const address = /^https?:\/\//i.test(typed) ? typed : `https://${typed}`
  return WEB_ADDRESS.test(address) ? address : undefined
}
