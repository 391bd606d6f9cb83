/*
 * Shows the customer's photo and replaces it in two steps: picking a file, then uploading it. Each
 * step runs under its own guard from `useOneAtATime`, and only the upload's guard switches the
 * photo to the animation. After a successful upload the customer's record is fetched again; any
 * other result ends in a message.
 */
import { StyleSheet, View } from 'react-native'
import { uploadPatientFile } from '@/core/api/customerApi'
import type { PickedFile } from '@/core/filePicks'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { untilLogout } from '@/core/store/session'
import { useAppDispatch } from '@/core/store/state'
import { SELF } from '@/core/user/familyLooks'
import { getPatientDetails } from '@/core/user/userOperations'
import { uploadingAnimation } from '@/features/profile/personal-details/pictures/uploadingAnimation'
import { pickPhoto } from '@/features/profile/pickPhoto'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { MemberAvatar } from '@/ui/basics/Avatar'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { sign } from '@/ui/pictures/Sign'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'
import { useOneAtATime } from '@/ui/useOneAtATime'

const Camera = sign('camera')

/** The customer's photo. A new one is sent as soon as it has been picked. */
export function ProfilePhoto() {
  const { isUploading, openGalleryUpload } = usePhotoUpload()
  return (
    <View style={styles.row}>
      {isUploading ? (
        <Uploading />
      ) : (
        <BasePressable accessibilityLabel="Change your photo" onPress={openGalleryUpload}>
          <MemberAvatar person={SELF} size={SIZE} />
          <View style={styles.camera}>
            <Camera size={18} color={Colors.white} />
          </View>
        </BasePressable>
      )}
      <View style={styles.texts}>
        <Text style={styles.heading}>Upload your photo</Text>
        <Text style={styles.hint}>
          {withOwnLines(
            'This photo will be visible to \ndoctors. Please make sure your \nface is seen clearly.',
          )}
        </Text>
      </View>
    </View>
  )
}

/**
 * Takes the place of the pressable photo, so there is nothing to press during an upload. Its box
 * has the same `SIZE`, which keeps the text beside it from moving.
 */
const Uploading = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Uploading your photo" style={styles.uploading}>
    <AnimationPlayer document={uploadingAnimation} loop style={styles.animation} />
  </View>
)

function usePhotoUpload() {
  const dispatch = useAppDispatch()
  // The busy flag of picking is dropped on purpose: while the picker is open, the photo stays as
  // it is.
  const [, pick] = useOneAtATime()
  const [isUploading, upload] = useOneAtATime()

  // A file with a `path` is named after the last part of that path: '/tmp/crop/a1.jpg' gives
  // 'a1.jpg'. Without a slash, `lastIndexOf` returns -1 and the slice from 0 keeps the whole text.
  async function uploadPatientDp({ path, uri, name, type }: PickedFile) {
    // The picker's other names may be those of the photo before it was cropped.
    const file = path ? { uri: path, name: path.slice(path.lastIndexOf('/') + 1), type } : { uri, name, type }
    // A rejected upload becomes undefined here, so it takes the same way as an answer without a
    // `result`: the message below.
    const answer = await untilLogout(uploadPatientFile('profile_image', file)).catch(() => undefined)
    if (answer?.result) void dispatch(getPatientDetails())
    else toastAlertMessage('Something went wrong, could not upload the picture')
  }

  const openGalleryUpload = () =>
    pick(async () => {
      // Nothing picked means nothing to upload, and no message either.
      const photo = await pickPhoto()
      // The upload isn't awaited, so picking counts as finished once the upload has begun.
      if (photo) upload(() => uploadPatientDp(photo))
    })

  return { isUploading, openGalleryUpload }
}

/**
 * Shared by the photo and the box of the animation, which have to match.
 */
const SIZE = 88

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  camera: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.white,
    borderRadius: 16,
    backgroundColor: Colors.green100,
  },
  uploading: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 68, height: 68 },
  texts: { flex: 1, gap: 4 },
  heading: { fontFamily: Fonts.montserratSemiBold, fontSize: 14 },
  hint: { color: Colors.slate, fontSize: 12, lineHeight: 18 },
})
