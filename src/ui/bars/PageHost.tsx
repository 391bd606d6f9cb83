import { StyleSheet } from 'react-native'
import { strangerInView } from '@/core/auth/webSession'
import { originOf } from '@/platform/views/web-pages/originOf'
import type { PageReport } from '@/platform/views/web-pages/webView.types'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { FRONT_CUT } from '@/ui/text/frontCut'
import { Text } from '@/ui/text/Text'

type PageHostProps = {
  page?: Pick<PageReport, 'url' | 'inView'>
  /** Shows the host of the company's own pages, too. */
  namesAll?: boolean
  align: 'center' | 'right'
}

/**
 * The host of the web page in view, for the bar above it. The end of a host tells who owns the page, so a long host is
 * cut at its beginning.
 */
export function PageHost({ page, namesAll = false, align }: PageHostProps) {
  const host = page && hostOf(strangerInView(page) ?? (namesAll ? page.url : ''))
  return (
    <Text
      numberOfLines={1}
      ellipsizeMode="head"
      maxFontSizeMultiplier={1.4}
      style={[styles.host, { textAlign: align }]}
    >
      {host && FRONT_CUT.start + host}
    </Text>
  )
}

/** The part before an "@" doesn't belong to the host, though it may look like one. */
const hostOf = (address: string) =>
  originOf(address)
    ?.split(/\/\/|@/)
    .at(-1)

const styles = StyleSheet.create({
  host: {
    flex: 1,
    fontFamily: Fonts.manropeMedium,
    fontSize: 13,
    color: Colors.slate,
    ...FRONT_CUT.style,
  },
})
