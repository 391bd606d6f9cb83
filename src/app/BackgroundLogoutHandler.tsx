import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { settings } from '@/core/settings'
import { WebView } from '@/platform/webView'
import type { WebViewHandle } from '@/platform/webView.types'

/** Both can hold a session: they are the pages that the app signs in to. */
const PAGES = [...new Set([settings.DOMAIN_HOST, settings.WEB])]

const SESSION_COOKIES = [
  'access_token',
  'refresh_token',
  'access_token_amazon',
  'refresh_token_amazon',
  'VZ_PROFILE-ACCOUNTS',
  'VZ_PROFILE-AMAZON',
]

const FORGET_SESSION = `
  localStorage.clear();
  sessionStorage.clear();
  ${JSON.stringify(SESSION_COOKIES)}.forEach(name => {
    document.cookie = name + '=; path=/; expires=Thu, 01 Jan 1970 00:00:00 GMT';
  });`

/** An unseen page that, while nobody is signed in, makes the company's web pages forget the last customer. */
export function BackgroundLogoutHandler({ isLoggedOut }: { isLoggedOut: boolean }) {
  const view = useRef<WebViewHandle>(null)
  const [cleared, setCleared] = useState(0)
  const page = PAGES[Math.min(cleared, PAGES.length - 1)]

  // Only a page that has loaded can be cleared. Reloaded, it is reported again and must be left alone.
  const handleLogoutCleanup = () => {
    if (!isLoggedOut || cleared === PAGES.length || !view.current) return
    const isLast = cleared === PAGES.length - 1
    view.current.clearCache()
    view.current.runScript(isLast ? `${FORGET_SESSION} location.reload();` : FORGET_SESSION)
    setCleared(cleared + 1)
  }

  return (
    <View style={styles.hidden}>
      {page && <WebView ref={view} url={page} onLoadEnd={handleLogoutCleanup} />}
    </View>
  )
}

const styles = StyleSheet.create({ hidden: { display: 'none' } })
