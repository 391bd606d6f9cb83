/*
 * Pictures for the member screens: two are made by the shared `sign` function from a key, and the
 * warning triangle is drawn here.
 */
import { Path, Svg } from 'react-native-svg'
import { sign } from '@/ui/pictures/Sign'

export const AddMemberSign = sign('addMember')

export const PlusInRing = sign('plusInRing')

/**
 * The dot of the exclamation mark is a line only 0.01 long, which shows because of its round caps.
 */
export const WarningSign = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 12 12">
    <Path d="M6 1.4 11 10.4H1Z" fill="#ff970a" stroke="#ff970a" strokeWidth={1.6} strokeLinejoin="round" />
    <Path d="M6 4.2v2.6m0 2v.01" stroke="#fff" strokeWidth={1.3} strokeLinecap="round" />
  </Svg>
)
