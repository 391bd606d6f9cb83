import { FlashList } from '@shopify/flash-list'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { isWebPage } from '@/core/http/uri'
import { FileFailed } from '@/features/health-records/file-viewers/PdfFile'
import { listScroller } from '@/platform/views/lists/listScroller'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Loader } from '@/ui/basics/Loader'
import { Colors } from '@/ui/kit/colors'
import { PinchableView } from '@/ui/zoom/PinchableView'

type PictureListProps = {
  addresses: (string | null | undefined)[]
  /** Free room below the last picture. */
  endSpace?: number
}

/** The pages of a document as pictures, one below the other. Each can be enlarged. */
export function PictureList({ addresses, endSpace = 0 }: PictureListProps) {
  const { width, height } = useWindowDimensions()
  const size = { width: width - 2 * SIDE, height: 0.8 * height }
  return (
    <FlashList
      data={addresses}
      keyExtractor={(address, index) => `${address}-${index}`}
      renderItem={({ item: address, index }) => (
        <View style={[styles.page, size]}>
          {/* The list reuses rows. The key makes each picture start unenlarged. */}
          <PinchableView key={`${address}-${index}`} isInList>
            <BaseImage
              source={{ uri: isWebPage(address) ? address : undefined }}
              // Don't crop: a page's margin may hold the name of a medicine.
              resizeMode="contain"
              keepsDetail
              accessibilityLabel={`Page ${index + 1} of ${addresses.length}`}
              placeholder={<Loader />}
              fallback={<FileFailed />}
              customStyle={styles.picture}
            />
          </PinchableView>
        </View>
      )}
      // Nothing inside the list takes the keyboard's focus. So the list takes it, and keys can scroll the pages.
      tabIndex={0}
      showsVerticalScrollIndicator={false}
      {...listScroller}
      contentContainerStyle={{ paddingHorizontal: SIDE, paddingBottom: endSpace }}
    />
  )
}

const SIDE = 20

const styles = StyleSheet.create({
  page: { marginBottom: 20, borderRadius: 12, backgroundColor: Colors.fog, overflow: 'hidden' },
  picture: { flex: 1 },
})
