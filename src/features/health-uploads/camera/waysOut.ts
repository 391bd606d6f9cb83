/*
 * Builds the navigation actions with which the customer leaves the camera, and dispatches none of
 * them. Each function picks the next screen from the parameters and copies over what that screen
 * needs.
 */
import { CommonActions, StackActions } from '@react-navigation/native'
import { RouteNames } from '@/core/navigation/routeNames'
import {
  withPhotoAt,
  type CameraParams,
  type PreviewParams,
} from '@/features/health-uploads/photoRouteParams'

const PREVIEW = RouteNames.HEALTH_PROFILE_CAMERA_PREVIEW_SCREEN

/** Every screen gets the whole list of photos, never the new one alone. */
export function afterShot(params: CameraParams, photo: string) {
  const { images = [], index, mode, prescription, customer, formData, from } = params
  // Comes before the retake, so a photo for a note is appended even if `mode` and `index` are set.
  if (params.selfNotes) {
    const { data, edit, notesData } = params
    const note = { images: [...images, photo], customer, data, edit, notesData }
    return CommonActions.navigate(RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN, note)
  }
  const preview = (images: string[], index: number): PreviewParams => ({
    images,
    index,
    prescription,
    customer,
    formData,
    from,
  })
  // The type is checked because index 0 is a valid photo, which a test for truth would miss.
  if (mode === 'retake' && typeof index === 'number') {
    return CommonActions.navigate(PREVIEW, preview(withPhotoAt(images, index, photo), index))
  }
  // The preview takes the camera's place in the stack. The old length is the new photo's index:
  // after three photos it is 3.
  return StackActions.replace(PREVIEW, preview([...images, photo], images.length))
}

export function afterThumbnail({ images = [], index, prescription, formData, customer }: CameraParams) {
  const preview: PreviewParams = {
    images,
    index: index ?? images.length - 1,
    prescription,
    formData,
    customer,
  }
  // Opens above the camera: going back to an older preview would close the photos that were saved since.
  return CommonActions.navigate(PREVIEW, preview, { pop: false })
}

/**
 * Without `prescription` the photos go to the report, which takes no `formData`.
 */
export const afterSave = ({ images, prescription, customer, formData, from }: CameraParams) =>
  prescription
    ? CommonActions.navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN, {
        images,
        customer,
        formData,
        from,
      })
    : CommonActions.navigate(RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN, { images, customer, from })
