/*
 * Makes the address screens' icon components from signs picked by name.
 */
import { sign } from '@/ui/pictures/Sign'

export const House = sign('house')
export const Crosshair = sign('crosshair')
export const CrossedPin = sign('crossedPin')
