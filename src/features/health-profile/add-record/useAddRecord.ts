/*
 * Maps the kind of record and the source of its file to a route. The self test, the self note and
 * the camera open at once, while photos and PDFs are first picked through the shared `pick`. Both
 * upload functions then check that something was picked and that the customer is still here before
 * they navigate.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { pickPdf, pickPhotos } from '@/core/filePicks'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { AddOption, FileSource } from '@/features/health-profile/add-record/addOptions'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** Returns a function that opens the right screen for adding a record. If the customer picks no file, nothing opens. */
export function useAddRecord(customer?: CustomerRelation) {
  const { navigate } = useNavigation<NavigationProp<RouteParams>>()
  const isStillHere = useIsStillHere()
  const [, pick] = useOneAtATime()

  async function uploadPhotos(prescription: boolean) {
    const images = await pickPhotos()
    // Asked after the wait, since the customer may have left while the picker was open.
    if (images.length > 0 && isStillHere())
      navigate(RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN, {
        images,
        picker: true,
        prescription,
        customer,
      })
  }

  async function uploadPdf(prescription: boolean) {
    const pdf = await pickPdf()
    if (!pdf || !isStillHere()) return
    // A prescription goes to its form with just the file's address, a lab report to the loading
    // screen with the whole file.
    if (prescription)
      navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN, { pdf: pdf.uri, picker: true, customer })
    else navigate(RouteNames.HEALTH_PROFILE_LOADING_SCREEN, { pdf, customer })
  }

  // An upload without a `source` falls through to the camera: `add('labReport')` opens the camera
  // screen.
  return function add(key: AddOption['key'], source?: FileSource) {
    const prescription = key === 'prescription'
    if (key === 'selfTest') navigate(RouteNames.HEALTH_PROFILE_SELF_TEST_SCREEN, { customer })
    else if (key === 'selfNote') navigate(RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN, { customer })
    else if (source === 'gallery') pick(() => uploadPhotos(prescription))
    else if (source === 'pdf') pick(() => uploadPdf(prescription))
    else
      navigate(
        RouteNames.HEALTH_PROFILE_CAMERA_SCREEN,
        prescription ? { prescription, customer } : { customer },
      )
  }
}
