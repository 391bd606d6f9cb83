/** As `from`, tells camera and preview that the photo is a prescription for help with ordering. */
export const ASSISTED_PURCHASE_TAG = 'assisted-purchase'

/** The preview stores the photo under this key of the slow store, as the JSON text of an `UploadFile`. */
export const TEMP_PRESCRIPTION_UPLOAD = 'TEMP_PRESCRIPTION_UPLOAD'
