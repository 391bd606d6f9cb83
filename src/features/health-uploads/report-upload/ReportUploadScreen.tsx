/*
 * Shows the photos in a carousel, lets the customer remove or add some, and sends them on in one
 * of two ways. `picker` decides whether more photos come from the gallery or the camera, and where
 * the removal of the last one leads. `prescription` decides whether Proceed opens a form or starts
 * the upload. The list itself is kept by useHeldPhotos, and what the next screen gets is taken
 * from there, with the customer's edits.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { pickPhotos } from '@/core/filePicks'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import { ImagePagination } from '@/features/health-uploads/ImagePagination'
import { PhotoCarousel } from '@/features/health-uploads/preview/PhotoCarousel'
import { PhotoCard } from '@/features/health-uploads/report-upload/photoCards'
import { handBack, photographAnew, waitForReport } from '@/features/health-uploads/uploadEnds'
import { useHeldPhotos } from '@/features/health-uploads/useHeldPhotos'
import { TitleBar } from '@/ui/bars/TitleBar'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { useFirstTapOnly } from '@/ui/buttons/useFirstTapOnly'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { Notice } from '@/ui/pictures/signs'
import { SafeArea, useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'
import { useBeforeClosing } from '@/ui/useBeforeClosing'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The photos of one report or prescription, for a last look before they are uploaded. */
export function ReportUploadScreen({ route, navigation }: ScreenProps<'HealthProfileReportUploadScreen'>) {
  const { picker, prescription, customer, formData } = route.params ?? {}
  const { images, index, round, show, remove, add } = useHeldPhotos(route.params)
  // The carousel and the pagination both get this one value. `index` is only its start: a later
  // change of `index` does not reset it.
  const position = useSharedValue(index)
  const { height } = useWindowDimensions()
  const [isPicking, run] = useOneAtATime()
  const firstTapOnly = useFirstTapOnly()
  const measureBar = useMeasuredBar()
  // The SafeArea below leaves out the bottom edge, so the footer adds that inset itself: an inset
  // of 34 gives a padding of 54.
  const paddingBottom = useEdgeInset('bottom') + 20
  useBeforeClosing(() => handBack(route.key, { images, formData }))

  // The last photo is not taken out of the list; the screen is left instead. Of three photos, two
  // go through `remove`. The third leads back if they came from the gallery, or else to the
  // camera, which gets the form's data but no photos.
  function removeAt(at: number) {
    if (images.length > 1) return remove(at)
    if (picker) return navigation.goBack()
    photographAnew(route.key, { prescription, customer, formData })
  }

  function addMore() {
    // An empty choice adds nothing. While photos are being picked, `isPicking` disables Proceed,
    // or an upload could start without those about to come.
    if (picker) run(() => pickPhotos().then(photos => photos.length > 0 && add(photos)))
    // Opens above this screen, which keeps the photos, unless a camera is open below: phones have only one.
    else
      navigation.navigate(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, {
        images,
        prescription,
        customer,
        formData,
      })
  }

  function proceed() {
    if (prescription) {
      const form = { images, prescription, customer, formData }
      navigation.navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN, form)
    } else {
      const files = images.map(image => getFileMeta(image, 'image'))
      const imagesPayload = { customer_relation_id: customer?.id, files }
      // If the upload fails, this screen is built again from `picker`, `customer` and the files'
      // uris, so they all go along. Without a customer's id the upload ends in an error before any
      // request is sent.
      waitForReport(route.key, { imagesPayload, picker, customer })
    }
  }

  // `round` is the carousel's key: a new round mounts it afresh at `startIndex`, while edits
  // within a round keep the mounted one.
  return (
    <SafeArea edges={['top', 'left', 'right']} style={styles.screen}>
      <TitleBar
        title={prescription ? 'Upload a Prescription' : 'Upload Lab Report'}
        isCentred
        onPressBack={navigation.goBack}
      />
      <View style={[styles.photos, { flexBasis: 0.6 * height }]}>
        {images.length > 0 && (
          <PhotoCarousel
            key={round}
            images={images}
            startIndex={index}
            position={position}
            onShow={show}
            closer={40}
            renderPage={(photo, at) => (
              // The next photo's cross comes under the same finger.
              <PhotoCard isAlone={images.length === 1} onRemove={() => firstTapOnly(() => removeAt(at))}>
                {photo}
              </PhotoCard>
            )}
          />
        )}
      </View>
      <View style={styles.hint}>
        <Notice size={16} color={Colors.grey80} />
        <Text maxFontSizeMultiplier={1.5} style={styles.hintText}>
          {`Multiple images should be part of a single ${prescription ? 'prescription' : 'lab report'}`}
        </Text>
      </View>
      <ImagePagination data={images} scrollX={position} />
      <View onLayout={measureBar} style={[styles.footer, { paddingBottom }]}>
        <CustomButton label="Add Another Image" fullWidth customStyles={styles.add} onPress={addMore} />
        <CustomButton
          label="Proceed"
          primary
          fullWidth
          height={44}
          disabled={isPicking || images.length === 0}
          onPress={proceed}
        />
      </View>
    </SafeArea>
  )
}

/**
 * The photos ask for 0.6 of the window's height, 480 of 800, but may shrink down to 96 when the
 * hint and the buttons need the room.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  photos: { flexShrink: 1, minHeight: 96 },
  hint: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 14,
    paddingHorizontal: 20,
  },
  hintText: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: Colors.grey80 },
  footer: { gap: 12, marginTop: 'auto', paddingHorizontal: 20, paddingTop: 16 },
  add: { minHeight: 44 },
})
