/*
 * Holds the small signs of the slot picker: six made by `patchedSign`, and a tick drawn here.
 */
import { Circle, Path, Svg } from 'react-native-svg'
import { patchedSign } from '@/features/cart/pictures/cartSigns'

/**
 * In these six calls the key of the colour record repeats the name in the first argument. Change
 * the two together, or the colour is filed under a name that the sign doesn't have.
 */
export const CalendarSign = patchedSign('calendarInColour', { calendarInColour: '#ffac3b' })
export const ClockSign = patchedSign('clockInColour', { clockInColour: '#ccf0e4' })
export const InstantSign = patchedSign('bolt', { bolt: '#ffac3b' })
export const MorningSign = patchedSign('morning', { morning: '#ffd59d' })
export const AfternoonSign = patchedSign('afternoon', { afternoon: '#ffac3b' })
export const EveningSign = patchedSign('evening', { evening: '#ccf0e4' })

/** A tick on white, for the corner of something green. */
export const ChosenSign = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Circle cx={12} cy={12} r={11} fill="#ffffff" stroke="#ccf0e4" />
    <Path
      d="m7.5 12.25 3.25 3.25 5.75-6.5"
      stroke="#01b37a"
      strokeWidth={2.25}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
