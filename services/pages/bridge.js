// The company's pages hold this in their heads. A phone's web view can reach into its page; a browser's frame
// can't, so here the page itself offers the app the same: scripts, messages, and a say in where links lead.
;(() => {
  const app = window.location.ancestorOrigins?.[0]
  // Any page can show another in a frame. Only an app on this machine may run scripts here, and pages on this port
  // aren't the app.
  if (!app || !/^http:\/\/(127\.0\.0\.1|localhost)(:\d+)?$/.test(app) || new URL(app).port === location.port)
    return

  const tell = message => window.parent.postMessage(message, app)
  const run = script => (0, eval)(script)
  const { navigation } = window
  let allowedUrl

  window.ReactNativeWebView = { postMessage: text => tell({ kind: 'message', text: String(text) }) }

  window.addEventListener('message', ({ source, data }) => {
    if (source !== window.parent) return
    if (data.kind === 'run') run(data.script)
    if (data.kind === 'load') {
      allowedUrl = data.url
      window.location.assign(data.url)
    }
  })
  // The app answers with the script that it runs in each new page.
  tell({ kind: 'start' })

  navigation.addEventListener('navigate', event => {
    const { destination, navigationType, formData } = event
    const isNewPage = !destination.sameDocument && (navigationType === 'push' || navigationType === 'replace')
    if (!isNewPage || formData || destination.url === allowedUrl || !event.cancelable) return
    event.preventDefault()
    tell({ kind: 'request', url: destination.url })
  })

  const reportPage = () =>
    tell({
      kind: 'page',
      page: { url: window.location.href, title: document.title },
      key: navigation.currentEntry.key,
    })
  reportPage()
  navigation.addEventListener('currententrychange', reportPage)
  document.addEventListener('DOMContentLoaded', reportPage)
})()
