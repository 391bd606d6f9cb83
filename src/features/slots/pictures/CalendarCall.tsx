import { Path } from 'react-native-svg'
import { CalendarScene, type SceneProps } from '@/features/slots/pictures/CalendarScene'

/** A calendar with a ringing telephone. */
export const CalendarCall = ({ width }: SceneProps) => (
  <CalendarScene width={width} badge="#ff970a">
    <Path
      d="M-9-11h3l3 7-3.5 3Q-4 4.5 1 6.5L4 3l7 3v3q0 4-4.5 4C-4 12-12 4-13-6.5-13-11-9-11-9-11Z"
      fill="#ffffff"
    />
    <Path d="M3-7q4 1 4.5 4.5M4-13q8.5 1.5 9.5 9.5" stroke="#ffffff" />
  </CalendarScene>
)
