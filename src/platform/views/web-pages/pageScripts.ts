type RunScript = (script: string) => void

/** Scripts for a page in a web view. Those that come before the page has loaded wait for it. */
export function createPageScripts() {
  const waiting: string[] = []
  let isLoaded = false
  return {
    run(script: string, runNow: RunScript) {
      if (isLoaded) runNow(script)
      else waiting.push(script)
    },
    pageLoaded(runNow: RunScript) {
      isLoaded = true
      waiting.splice(0).forEach(runNow)
    },
  }
}
