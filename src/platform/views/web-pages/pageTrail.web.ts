/**
 * The pages that a frame has shown, by the keys of their places in the browser's history. A page itself knows only the
 * pages of its own site.
 */
export function createPageTrail() {
  let keys: string[] = []
  let place = -1
  return (shown: string) => {
    const known = keys.indexOf(shown)
    if (known < 0) keys = [...keys.slice(0, place + 1), shown]
    place = known < 0 ? keys.length - 1 : known
    return { canGoBack: place > 0, canGoForward: place < keys.length - 1 }
  }
}
