/*
 * Offers the camera, the gallery and the file manager as sources in a bottom sheet, and hands the
 * picked file to the parent. The parent owns the visibility: an effect turns `isVisible` into
 * calls on the sheet, and the sheet's own closing goes back through `close`. A press on an option
 * runs its picker through a shared one-at-a-time guard, then calls `onFileSelection` with the
 * result.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { uploadFromCamera, uploadFromFileManager, uploadFromGallery, type PickedFile } from '@/core/filePicks'
import type { ImagePickOptions } from '@/platform/device/files/pickers.types'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { H, V } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

type FileSelectorProps = {
  isVisible: boolean
  close: () => void
  /** Called without a file if the customer picked none. The caller has to hide the chooser. */
  onFileSelection: (file?: PickedFile) => void
  cameraIcon: PictureSource
  galleryIcon: PictureSource
  fileIcon: PictureSource
  /**
   * Reaches only the gallery picker; the other two sources never see it.
   */
  allowedFilesFromGallery?: ImagePickOptions['mediaType']
  /** MIME types. */
  allowedFilesFromFileManager?: string[]
}

/** Lets the customer pick one file. It is a sheet, since a window would cover the messages about refused files. */
export function FileSelector(props: FileSelectorProps) {
  const { isVisible, close, onFileSelection, allowedFilesFromGallery, allowedFilesFromFileManager } = props
  const sheet = useRef<SheetMethods>(null)
  // The sheet is opened and closed by method calls, not by a prop, so each change of `isVisible`
  // has to be translated here.
  useEffect(() => (isVisible ? sheet.current?.present() : sheet.current?.dismiss()), [isVisible])

  const [, run] = useOneAtATime()
  // Both handlers sit in one `then`, so a failed picker doesn't call `onFileSelection`, while an
  // error thrown by `onFileSelection` itself isn't swallowed.
  const pickWith = (picker: () => Promise<PickedFile | undefined>) =>
    // The picker itself reports failures.
    run(() => picker().then(onFileSelection, () => undefined))

  const fromCamera = () => uploadFromCamera(close)
  const fromGallery = () =>
    uploadFromGallery({ onPermissionFailure: close, mediaType: allowedFilesFromGallery })
  // The option is called `allowedExtensions`, but what goes in are the MIME types from the props.
  const fromFiles = () =>
    uploadFromFileManager({ onPermissionFailure: close, allowedExtensions: allowedFilesFromFileManager })

  // `setShow` calls `close` only while the parent still counts the sheet as visible. Once the
  // parent has hidden it, a late call from the sheet does nothing.
  return (
    <BottomSheetModalShell
      ref={sheet}
      setShow={() => isVisible && close()}
      accessibilityLabel="Upload using"
      isModal
      backgroundStyle={styles.background}
    >
      <Heading style={styles.title}>Upload using</Heading>
      <View style={styles.options}>
        <Option caption="Camera" picture={props.cameraIcon} onPress={() => pickWith(fromCamera)} />
        <Option caption="Gallery" picture={props.galleryIcon} onPress={() => pickWith(fromGallery)} />
        <Option caption="File" picture={props.fileIcon} onPress={() => pickWith(fromFiles)} />
      </View>
    </BottomSheetModalShell>
  )
}

type OptionProps = { caption: string; picture: PictureSource; onPress: () => void }

/**
 * The test ID comes from the caption, so "Camera" gives "file-upload-from-camera". A new caption
 * also changes the ID.
 */
const Option = ({ caption, picture, onPress }: OptionProps) => (
  <BasePressable
    testID={`file-upload-from-${caption.toLowerCase()}`}
    onPress={onPress}
    customStyle={styles.option}
  >
    <Picture source={picture} style={styles.picture} />
    <Text style={styles.caption}>{caption}</Text>
  </BasePressable>
)

const styles = StyleSheet.create({
  background: { backgroundColor: Colors.white },
  title: { marginTop: V(4), fontSize: H(18), textAlign: 'center' },
  options: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: V(24) },
  option: { minWidth: 70, minHeight: 70, alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
  caption: { fontFamily: Fonts.manropeSemiBold, fontSize: H(13) },
})
