import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { SESSION_COOKIES, SESSION_SITES } from '@/core/auth/webSession'
import { keptCopies } from '@/platform/device/files/keptCopies'
import { Unreachable } from '@/platform/views/unreachable'
import { webData } from '@/platform/views/web-pages/webData'
import { WebView } from '@/platform/views/web-pages/webView'
import type { WebViewHandle } from '@/platform/views/web-pages/webView.types'
import { useConnectivity } from '@/ui/useConnectivity'

const FORGET_SESSION = `
  localStorage.clear();
  sessionStorage.clear();
  ${JSON.stringify(SESSION_COOKIES)}.forEach(name => {
    document.cookie = name + '=; path=/; expires=Thu, 01 Jan 1970 00:00:00 GMT';
  });
  location.reload();`

/**
 * While nobody is signed in, the last customer's files leave the phone, and unseen pages make the company's website
 * forget who it was.
 */
export const BackgroundLogoutHandler = ({ isLoggedOut }: { isLoggedOut: boolean }) =>
  isLoggedOut ? <Cleaner /> : null

function Cleaner() {
  // The phone's cookies go first: a page that loaded with them could be given new ones.
  const [isPagesTurn, setPagesTurn] = useState(false)
  useEffect(() => {
    const goOn = () => setPagesTurn(true)
    webData.clear().then(goOn, goOn)
  }, [])

  useEffect(() => {
    const dropCopies = () => void keptCopies.clear().catch(() => undefined)
    dropCopies()
    // Once more for the next customer: a file that was on its way at the logout has come by then.
    return dropCopies
  }, [])

  return (
    <Unreachable when style={styles.unseen}>
      {isPagesTurn && SESSION_SITES.map(site => <ClearedPage key={site} url={site} />)}
    </Unreachable>
  )
}

function ClearedPage({ url }: { url: string }) {
  const view = useRef<WebViewHandle>(null)
  const isCleared = useRef(false)
  // Only a page that has loaded can be cleared: without a connection it waits.
  const isOffline = useConnectivity() === false

  const handleLogoutCleanup = () => {
    // After the reload the page is reported again, and must be left alone.
    if (isCleared.current) return
    isCleared.current = true
    view.current?.clearCache()
    view.current?.runScript(FORGET_SESSION)
  }

  return isOffline ? null : <WebView ref={view} url={url} onLoadEnd={handleLogoutCleanup} />
}

const styles = StyleSheet.create({
  // Not `display: 'none'`: an iPhone never makes such a view, and so loads no page in it.
  unseen: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, opacity: 0, overflow: 'hidden' },
})
