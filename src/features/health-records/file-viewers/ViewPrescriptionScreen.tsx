/*
 * Shows the files from the route under a title, either as a list of pictures or as one PDF. The
 * type of the first file chooses the viewer for the whole screen. Both viewers handle their own
 * loading and failures, so no state is kept here.
 */
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import { CapitalizeFirstLetter } from '@/core/text'
import { PdfFile } from '@/features/health-records/file-viewers/PdfFile'
import { PictureList } from '@/features/health-records/file-viewers/PictureList'
import { TitleBar } from '@/ui/bars/TitleBar'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'

/** A stored prescription or the photos of a note. If the first file is a picture, all of them are. */
export function ViewPrescriptionScreen({
  route,
  navigation,
}: ScreenProps<'HealthProfilePrescriptionScreen'>) {
  const { title, assets = [] } = route.params
  // Without files, `first` is undefined. The screen then falls through to `PdfFile`, which shows
  // its failure message for a missing address. For a PDF, further files aren't shown.
  const [first] = assets
  return (
    <SafeArea edges={['top']} style={styles.screen}>
      <TitleBar
        title={(title || 'Prescription').split(' ').map(CapitalizeFirstLetter).join(' ')}
        isCentred
        onPressBack={navigation.goBack}
      />
      <View style={styles.body}>
        {first?.type?.startsWith('image/') ? (
          <PictureList addresses={assets.map(({ url }) => url)} />
        ) : (
          <PdfFile address={first?.url} style={styles.pdf} />
        )}
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  body: { flex: 1 },
  pdf: { flex: 1, marginHorizontal: 20 },
})
