/*
 * Makes the information icon that stands before the form's hints.
 */
import { sign } from '@/ui/pictures/Sign'

export const Information = sign('information')
