import { Path, Svg } from 'react-native-svg'
import { lineIcon } from '@/ui/pictures/LineIcon'

export const AddMemberSign = lineIcon(
  'M10 4a3.5 3.5 0 1 0 .01 0ZM3 20c0-3.7 3-5.75 7-5.75s7 2.05 7 5.75M19 7.5v6m-3-3h6',
)

export const PlusInRing = lineIcon('M12 3a9 9 0 1 0 .01 0Zm0 5v8m-4-4h8')

export const WarningSign = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 12 12">
    <Path d="M6 1.4 11 10.4H1Z" fill="#ff970a" stroke="#ff970a" strokeWidth={1.6} strokeLinejoin="round" />
    <Path d="M6 4.2v2.6m0 2v.01" stroke="#fff" strokeWidth={1.3} strokeLinecap="round" />
  </Svg>
)
