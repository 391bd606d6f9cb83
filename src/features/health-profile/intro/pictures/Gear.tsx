import { sign } from '@/ui/pictures/Sign'

export const Gear = sign('gear')
