import { Path } from 'react-native-svg'
import { LineIcon } from '@/ui/pictures/LineIcon'

const TICKET =
  'M4 5.5h16A1.5 1.5 0 0 1 21.5 7v2.75a2.25 2.25 0 0 0 0 4.5V17a1.5 1.5 0 0 1-1.5 1.5H4A1.5 1.5 0 0 1 2.5 17v-2.75a2.25 2.25 0 0 0 0-4.5V7A1.5 1.5 0 0 1 4 5.5Z'

/** A ticket with a per cent sign: grey while it can't be used. */
export const CouponSign = ({ size, isLocked }: { size: number; isLocked?: boolean }) => (
  <LineIcon size={size} color={isLocked ? '#8a8a8a' : '#244c44'}>
    <Path d={TICKET} fill={isLocked ? '#ebebeb' : '#ffac3b'} strokeWidth={1.5} />
    <Path d="m9.25 14.75 5.5-5.5" strokeWidth={1.5} />
    <Path d="M9.5 9.5v.01m5 4.99v.01" strokeWidth={2.1} />
  </LineIcon>
)
