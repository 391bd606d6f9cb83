import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import { PdfView } from '@/platform/views/pdf/pdfView'
import { Loader } from '@/ui/basics/Loader'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'

type PdfFileProps = {
  address?: string | null
  /** The page that is shown first, counted from 1. */
  page?: number
  style?: StyleProp<ViewStyle>
}

/** A PDF of the customer, or a message if it can't be shown. */
export const PdfFile = ({ address, page, style }: PdfFileProps) =>
  address && isWebPage(address) ? (
    <PdfView
      key={address}
      address={address}
      page={page}
      renderLoading={() => <Loader />}
      renderFailed={retry => <FileFailed onRetry={retry} />}
      style={[styles.ground, style]}
    />
  ) : (
    <View style={style}>
      <FileFailed />
    </View>
  )

/** Stands in for a file that can't be shown. */
export const FileFailed = ({ onRetry }: { onRetry?: () => void }) => (
  <View style={styles.failure}>
    <SectionFailed text="We couldn’t show this file." onRetry={onRetry} />
  </View>
)

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.grey05 },
  failure: { flex: 1, justifyContent: 'center' },
})
