import { Colors } from '@/ui/kit/colors'
import { Sign } from '@/ui/pictures/Sign'

/** Points down; turned by half a turn it points up. */
export const Thumb = ({ isChosen }: { isChosen: boolean }) =>
  isChosen ? (
    <Sign name="thumb" size={16} color={Colors.white} under={{ thumb: Colors.white }} />
  ) : (
    <Sign name="thumb" size={16} color={Colors.grey100} />
  )
