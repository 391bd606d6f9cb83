import { StyleSheet } from 'react-native'
import { isCompanyOrigin } from '@/core/auth/webSession'
import { isWebPage } from '@/core/http/uri'
import { originOf } from '@/platform/views/web-pages/originOf'
import type { PageReport } from '@/platform/views/web-pages/webView.types'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { FRONT_CUT } from '@/ui/text/frontCut'
import { Text } from '@/ui/text/Text'

type PageHostProps = {
  page?: Pick<PageReport, 'url' | 'shownUrl'>
  /** The company's pages are named, too. */
  namesAll?: boolean
  align: 'center' | 'right'
}

/** Whose page is in view, for the bar above it. The end of a host tells that, so a long one loses its front. */
export const PageHost = ({ page, namesAll = false, align }: PageHostProps) => (
  <Text
    numberOfLines={1}
    ellipsizeMode="head"
    maxFontSizeMultiplier={1.4}
    style={[styles.host, { textAlign: align }]}
  >
    {page && hostOf(page, namesAll)}
  </Text>
)

const isForeign = (address?: string) =>
  address !== undefined && isWebPage(address) && !isCompanyOrigin(originOf(address))

function hostOf({ url, shownUrl }: Pick<PageReport, 'url' | 'shownUrl'>, namesAll: boolean) {
  // A stranger's page could ask for one of the company's that never comes, and stay in view itself.
  const address = [shownUrl, url].find(isForeign) ?? (namesAll ? url : '')
  // Before an "@" anything may stand.
  return originOf(address)
    ?.split(/\/\/|@/)
    .at(-1)
}

const styles = StyleSheet.create({
  host: { flex: 1, fontFamily: Fonts.manropeMedium, fontSize: 13, color: Colors.slate, ...FRONT_CUT },
})
