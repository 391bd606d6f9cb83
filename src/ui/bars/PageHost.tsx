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
  /** The company's pages are named, too. */
  namesAll?: boolean
  align: 'center' | 'right'
}

/** Whose page is in view, for the bar above it. The end of a host tells that, so a long one loses its front. */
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

/** Before an "@" anything may stand. */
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
