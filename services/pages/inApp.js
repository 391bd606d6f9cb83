// A page of the company that stands in the app. Only the app knows who is looking: it signs the page in by cookies and
// then says so, and the page asks for its content.
;(() => {
  const REFRESHED_EACH_MS = 10_000
  const contentAddress = `${location.pathname.replace(/\/$/, '')}/content${location.search}`
  let shown = ''

  const written = name => document.getElementById(name).innerHTML

  function show(content) {
    const main = document.querySelector('main')
    main.ariaBusy = 'false'
    if (content !== shown) main.innerHTML = shown = content
  }

  async function fetchContent() {
    const answer = await fetch(contentAddress)
    return answer.headers.get('content-type')?.startsWith('text/html') ? answer.text() : ''
  }

  async function load() {
    // The connection may also break in the middle of the answer.
    const content = await fetchContent().catch(() => '')
    show(content || shown || written('lost'))
  }

  addEventListener('message', ({ data }) => {
    if (data !== 'WEBVIEW_READY') return
    void load()
    setInterval(() => document.hidden || void load(), REFRESHED_EACH_MS)
  })
  addEventListener('click', ({ target }) => {
    const button = target.closest('button')
    if (button?.dataset.tell) window.ReactNativeWebView?.postMessage(button.dataset.tell)
    if (button && 'again' in button.dataset) void load()
  })
  addEventListener('DOMContentLoaded', () => window.ReactNativeWebView || show(written('outside')))
})()
