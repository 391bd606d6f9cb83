/*
 * Makes two icon components by passing a picture's name to `sign`.
 */
import { sign } from '@/ui/pictures/Sign'

export const ReportIcon = sign('document')
export const EditIcon = sign('pencil')
