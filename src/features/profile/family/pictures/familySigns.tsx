import { sign } from '@/ui/pictures/Sign'

/** Two ways that become one. */
export const Merging = sign('merging')

/** Two ways that stay two. */
export const StayingApart = sign('stayingApart')
