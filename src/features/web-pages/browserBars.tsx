/*
 * Draws the two bars of the link browser: the upper one closes, names the page's host and reloads,
 * and the lower one walks through the history and shares. What they show comes from the last page
 * report. Closing and reloading go through callbacks, while the arrows call the web view's handle
 * directly.
 */
import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { sharing } from '@/platform/device/other-apps/sharing'
import type { PageReport, WebViewHandle } from '@/platform/views/web-pages/webView.types'
import { PageHost } from '@/ui/bars/PageHost'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { ChevronLeft, ChevronRight, Reload, Share } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type BrowserTopBarProps = {
  closeText: string
  onClose: () => void
  page?: PageReport
  onReload: () => void
}

export const BrowserTopBar = ({ closeText, onClose, page, onReload }: BrowserTopBarProps) => (
  <View style={[styles.bar, styles.topBar]}>
    <BasePressable onPress={onClose} customStyle={[styles.side, styles.close]}>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={styles.closeText}>
        {closeText}
      </Text>
    </BasePressable>
    <PageHost page={page} namesAll align="center" />
    <View style={[styles.side, styles.reload]}>
      <BasePressable aria-label="Reload" onPress={onReload} customStyle={styles.button}>
        <Reload size={22} />
      </BasePressable>
    </View>
  </View>
)

/**
 * The ref is passed, not the handle, because `current` is null until the view is mounted. It is
 * read at the moment an arrow is pressed.
 */
type BrowserHistoryBarProps = { view: RefObject<WebViewHandle | null>; page?: PageReport }

export function BrowserHistoryBar({ view, page }: BrowserHistoryBarProps) {
  const measureBar = useMeasuredBar(useSafeAreaInsets().bottom)

  async function share() {
    // A rejected share becomes `undefined`, so it ends as quietly as any outcome other than
    // 'copied'. A page without a title is shared with an empty one.
    const outcome = await sharing.share(page?.title ?? '', page?.url).catch(() => undefined)
    if (outcome === 'copied') toastAlertMessage('Link copied')
  }

  return (
    <View onLayout={measureBar} style={[styles.bar, styles.bottomBar]}>
      <Arrow name="Back" isReady={page?.canGoBack} onPress={() => view.current?.goBack()} />
      <Arrow name="Forward" isReady={page?.canGoForward} onPress={() => view.current?.goForward()} />
      <View style={styles.share}>
        <BasePressable aria-label="Share" onPress={() => void share()} customStyle={styles.button}>
          <Share size={22} />
        </BasePressable>
      </View>
    </View>
  )
}

/**
 * Each key serves twice: it is the button's accessible name, and it picks the sign to draw.
 */
const ARROWS = { Back: ChevronLeft, Forward: ChevronRight }

/**
 * `isReady` is missing until the first page report, and then counts as false, so the arrow starts
 * disabled.
 */
type ArrowProps = { name: keyof typeof ARROWS; isReady?: boolean; onPress: () => void }

function Arrow({ name, isReady = false, onPress }: ArrowProps) {
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for this
  // variable.
  const Sign = ARROWS[name]
  return (
    <BasePressable
      aria-label={name}
      disabled={!isReady}
      onPress={onPress}
      customStyle={[styles.button, !isReady && styles.resting]}
    >
      <Sign size={24} />
    </BasePressable>
  )
}

/**
 * `zIndex` lifts both bars above the page between them. Without it the page, which comes later in
 * the tree than the top bar, would be drawn over that bar's shadow.
 */
const styles = StyleSheet.create({
  bar: { zIndex: 1, flexDirection: 'row', alignItems: 'center', height: 50, backgroundColor: Colors.white },
  topBar: { gap: 4, boxShadow: `0 3px 4px -2px ${withOpacity(Colors.black, 0.15)}` },
  bottomBar: { paddingHorizontal: 4, boxShadow: `0 -3px 4px -2px ${withOpacity(Colors.black, 0.15)}` },
  // Both sides have the same width, unless the text is large. So the host stands in the middle.
  side: { minWidth: H(88) },
  close: { height: 48, justifyContent: 'center', paddingLeft: H(20) },
  closeText: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, color: Colors.green100 },
  reload: { alignItems: 'flex-end', paddingRight: 4 },
  share: { flex: 1, alignItems: 'flex-end' },
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  resting: { opacity: 0.6 },
})
