/*
 * Draws checks and radio marks as signs of the app's font, without any state of their own.
 */
import { Sign } from '@/ui/pictures/Sign'

type CheckProps = { size?: number }

const OFF = '#b1b1b1'
const ON = '#01b37a'

export const RoundCheckOff = ({ size = 30 }: CheckProps) => <Sign name="ring" size={size} color={OFF} />
/**
 * The tick is white, so the green layer under it is what makes it visible on a white page.
 */
export const RoundCheckOn = ({ size = 30 }: CheckProps) => (
  <Sign name="smallTick" size={size} color="#ffffff" under={{ ring: ON }} />
)

export const SquareCheckOff = ({ size = 30 }: CheckProps) => <Sign name="box" size={size} color={OFF} />
export const SquareCheckOn = ({ size = 30 }: CheckProps) => (
  <Sign name="smallTick" size={size} color="#ffffff" under={{ box: ON }} />
)

export const RadioMark = ({ isChosen, size = 20 }: CheckProps & { isChosen: boolean }) => (
  <Sign name={isChosen ? 'radioOn' : 'radioOff'} size={size} color={isChosen ? ON : OFF} />
)
