import { Path } from 'react-native-svg'
import { CalendarScene, type SceneProps } from '@/features/slots/pictures/CalendarScene'

/** A calendar with a cross. */
export const SlotGone = ({ width }: SceneProps) => (
  <CalendarScene width={width} badge="#ff733e">
    <Path d="m-8.5-8.5 17 17m0-17-17 17" stroke="#ffffff" strokeWidth={4.5} />
  </CalendarScene>
)
