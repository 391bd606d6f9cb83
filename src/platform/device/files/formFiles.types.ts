/** A file by its address on this device. */
export type UploadFile = { uri: string; name: string; type?: string }

export type FormFiles = {
  /** Adds a file to a form that is about to be sent. */
  append(form: FormData, partName: string, file: UploadFile): Promise<void>
}
