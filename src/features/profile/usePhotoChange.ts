import { useState } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { uploadPatientFile } from '@/core/api/customerApi'
import { buildFileItem } from '@/core/filePicks'
import { currentSession } from '@/core/store/session'
import { pickPhoto } from '@/features/profile/pickPhoto'
import { sendProfileEvent } from '@/features/profile/sendProfileEvent'
import type { UploadFile } from '@/platform/device/files/formFiles.types'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The phone's own file name could reveal something about the customer. */
const SENT_AS = { type: 'image/jpeg', name: '6fd5e029-3e48-459e-94a7-6f2dde36cf18.jpg' }

/** The customer may pick another photo while one is still being sent. */
export function usePhotoChange(refreshProfile: () => void) {
  const [uploads, setUploads] = useState(0)
  const [, run] = useOneAtATime()

  async function uploadPatientDp(photo: UploadFile) {
    const session = currentSession()
    setUploads(count => count + 1)
    // After a failure the old photo stays.
    const answer = await uploadPatientFile('profile_image', photo).catch(() => undefined)
    setUploads(count => count - 1)
    if (answer?.result && session === currentSession()) refreshProfile()
  }

  async function pickAndUpload() {
    const picked = await pickPhoto()
    if (!picked) return
    const { uri } = await buildFileItem(picked)
    void uploadPatientDp({ uri, ...SENT_AS })
    sendProfileEvent(EventNames.addPhotoClicked)
  }

  return { isDpUploading: uploads > 0, openGalleryUpload: () => run(pickAndUpload) }
}
