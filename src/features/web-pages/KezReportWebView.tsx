/*
 * Shows the signed-in report page for one order and city, with a coloured strip over its top edge,
 * as high as the screen's inset there.
 */
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { AuthorizedWebView } from '@/features/web-pages/AuthorizedWebView'
import { WebPageColors } from '@/features/web-pages/colors'
import { generateKezReportUrl } from '@/features/web-pages/pageAddresses'
import { useEdgeInset } from '@/ui/SafeArea'

export const KezReportWebView = ({ route: { params } }: ScreenProps<'KezReportWebView'>) => (
  <>
    <AuthorizedWebView
      url={generateKezReportUrl(params)}
      page="kez-report"
      webViewKey={`${params.order}-${params.city}`}
    />
    <View style={[styles.statusBar, { height: useEdgeInset('top') }]} />
  </>
)

/**
 * The strip is placed absolutely and rendered after the page, so it covers the page without
 * pushing it down.
 */
const styles = StyleSheet.create({
  statusBar: { position: 'absolute', top: 0, width: '100%', backgroundColor: WebPageColors.reportTop },
})
