import { Path } from 'react-native-svg'
import { CalendarScene, type SceneProps } from '@/features/slots/pictures/CalendarScene'

/** A calendar whose time is up. */
export const HoldOver = ({ width }: SceneProps) => (
  <CalendarScene width={width} badge="#ff970a">
    <Path d="M0-12V1l9 5" stroke="#ffffff" strokeWidth={4.5} />
  </CalendarScene>
)
