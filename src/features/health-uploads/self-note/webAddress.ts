const WEB_ADDRESS = /^https?:\/\/[^\s/?#:@]+\.[^\s/?#:@]+(:\d+)?([/?#]\S*)?$/i

/** The address of a web page as people type it, mostly without its beginning; undefined for anything else. */
export function readWebAddress(text: string): string | undefined {
  const typed = text.trim()
  const address = /^https?:\/\//i.test(typed) ? typed : `https://${typed}`
  return WEB_ADDRESS.test(address) ? address : undefined
}
