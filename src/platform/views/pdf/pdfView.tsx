import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Pdf, { type PdfRef } from 'react-native-pdf'
import { system } from '@/platform/device/system'
import type { PdfViewProps } from './pdfView.types'

/** An iPhone's web view shows a PDF by itself. */
export const webViewShowsPdf = system.os === 'ios'

const FIT_WIDTH = 0

export function PdfView({ address, page = 1, renderLoading, renderFailed, style }: PdfViewProps) {
  const pages = useRef<PdfRef>(null)
  const [tries, setTries] = useState(1)
  const [hasFailed, setFailed] = useState(false)

  if (hasFailed) {
    const retry = () => {
      setTries(tries + 1)
      setFailed(false)
    }
    return <View style={style}>{renderFailed(retry)}</View>
  }
  return (
    <View style={style}>
      <Pdf
        ref={pages}
        // If the file failed, its copy on the phone may be broken. A new try doesn't use the copy.
        source={{ uri: address, cache: tries === 1 }}
        trustAllCerts={false}
        page={page}
        fitPolicy={FIT_WIDTH}
        maxScale={5}
        renderActivityIndicator={renderLoading}
        // An iPhone may not have opened the right page. Android has. It also loads the file again when a covered screen
        // comes back, and must then stay where the customer was.
        onLoadComplete={() => system.os === 'ios' && pages.current?.setPage(page)}
        onError={() => setFailed(true)}
        // The library gives this style to two views, one inside the other, so a margin would count twice. Without a
        // colour the file lies on white.
        style={{ flex: 1, backgroundColor: StyleSheet.flatten(style)?.backgroundColor }}
      />
    </View>
  )
}
