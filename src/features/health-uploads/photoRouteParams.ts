import type { CustomerRelation } from '@/core/api/customerRecords'
import type { Doctor } from '@/core/api/doctorRecords'
import type { HealthConditionTag } from '@/core/api/health/healthProfileRecords'

/** What was entered into the prescription form. It travels with the photos, to the camera and back. */
export type PrescriptionFormData = {
  /** Local time, as it is sent: routes carry no `Date`. */
  date?: string
  notes?: string
  selectedDoctor?: Doctor
  selectHealthCondtionForUpload?: HealthConditionTag[]
}

/** What the photos are taken for. Camera and preview hand it from one to the other. */
type PhotoPurpose = {
  /** The photos are of a prescription, not of a lab report. */
  prescription?: boolean
  customer?: CustomerRelation
  formData?: PrescriptionFormData
  /** Who opened the camera; only `ASSISTED_PURCHASE_TAG` changes anything. */
  from?: string
}

export type CameraParams = PhotoPurpose & {
  /** The addresses of all photos so far, in order. */
  images?: string[]
  /** The photo that a retake replaces, and that the thumbnail opens. */
  index?: number | null
  mode?: 'retake' | null
  /** The photo is for a self note, which gets its draft (`data`), `edit` and `notesData` back with it. */
  selfNotes?: boolean
  data?: object
  edit?: boolean
  notesData?: object
}

export type PreviewParams = PhotoPurpose & {
  images?: string[]
  /** The photo shown first. */
  index?: number
}

declare module '@/core/navigation/routes' {
  interface Routes {
    HealthProfileCameraScreen: CameraParams | undefined
    HealthProfileCameraPreviewScreen: PreviewParams | undefined
  }
}

export const withPhotoAt = (images: string[], index: number, photo: string) =>
  images.map((image, at) => (at === index ? photo : image))
