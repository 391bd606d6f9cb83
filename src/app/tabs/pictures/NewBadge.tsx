import { Sign } from '@/ui/pictures/Sign'

/** The word "new" on a green pill, 22 points wide, in the middle of a square. */
export const NewBadge = () => (
  <Sign isFixed name="newWord" size={22} color="#ffffff" under={{ newRim: '#ffffff', newPill: '#01b37a' }} />
)
