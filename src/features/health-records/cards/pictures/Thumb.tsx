import { Colors } from '@/ui/kit/colors'
import { Sign } from '@/ui/pictures/Sign'

/** The thumb points down. `FeedbackStrip` turns it round to point up. */
export const Thumb = ({ isChosen }: { isChosen: boolean }) =>
  isChosen ? (
    <Sign name="thumb" size={16} color={Colors.white} under={{ thumb: Colors.white }} />
  ) : (
    <Sign name="thumb" size={16} color={Colors.grey100} />
  )
