import { Path, Svg } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'

/** Points down; turned by half a turn it points up. */
export const Thumb = ({ isChosen }: { isChosen: boolean }) => (
  <Svg width={16} height={16} viewBox="0 0 24 24" fill={isChosen ? Colors.white : 'none'}>
    <Path
      d="M17 3.5V13m0-8.2L14.9 3.7A2 2 0 0 0 14 3.5H7.2a2 2 0 0 0-2 1.6L3.9 11a2 2 0 0 0 2 2.5h4.6l-.8 4.6a2.2 2.2 0 0 0 4.2 1.2L17 13h2a1.5 1.5 0 0 0 1.5-1.5V5A1.5 1.5 0 0 0 19 3.5h-2"
      stroke={isChosen ? Colors.white : Colors.grey100}
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
