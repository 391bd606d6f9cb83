/*
 * Makes components that each draw one sign, sized and coloured by props.
 */
import { sign } from '@/ui/pictures/Sign'

export const CameraIcon = sign('camera')
export const ImageIcon = sign('imageFile')
export const DocumentIcon = sign('document')
export const PaperClip = sign('paperClip')
export const UploadIcon = sign('upload')
