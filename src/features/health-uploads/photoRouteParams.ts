import type { CustomerRelation } from '@/core/api/customerRecords'
import type { Doctor } from '@/core/api/doctorRecords'
import type { HealthConditionTag } from '@/core/api/health/healthProfileRecords'

/** The entries of the prescription form. They travel with the photos, to the camera and back. */
export type PrescriptionFormData = {
  /** Local time, in the form in which it is sent. Routes can't carry a `Date`. */
  date?: string
  notes?: string
  selectedDoctor?: Doctor
  selectHealthCondtionForUpload?: HealthConditionTag[]
}

/** The purpose of the photos. The camera and the preview pass it on to each other. */
type PhotoPurpose = {
  /** The photos are of a prescription, not of a lab report. */
  prescription?: boolean
  customer?: CustomerRelation
  formData?: PrescriptionFormData
  /** The place from which the camera was opened. Only `ASSISTED_PURCHASE_TAG` changes anything. */
  from?: string
}

export type CameraParams = PhotoPurpose & {
  /** The addresses of all photos so far, in order. */
  images?: string[]
  /** A retake replaces this photo, and the thumbnail opens it. */
  index?: number | null
  mode?: 'retake' | null
  /** The photo is for a self note. The note gets its draft (`data`), `edit` and `notesData` back with the photo. */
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
