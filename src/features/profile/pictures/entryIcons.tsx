import { Path } from 'react-native-svg'
import { Colors } from '@/ui/kit/colors'
import { LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

/** A line icon with one part in the accent colour. */
function twoTone(line: string, accent: string) {
  const Icon = ({ color = Colors.deepGreen120, ...props }: IconProps) => (
    <LineIcon {...props} color={color}>
      <Path d={line} />
      <Path d={accent} stroke={Colors.orange100} />
    </LineIcon>
  )
  return Icon
}

export const Family = twoTone(
  'M9 11.25a3.75 3.75 0 1 0 0-7.5 3.75 3.75 0 0 0 0 7.5ZM2.25 20c.5-3.7 3.2-5.5 6.75-5.5s6.25 1.8 6.75 5.5',
  'M16 4.25a3.4 3.4 0 0 1 0 6.5M18.25 14.85c2 .8 3.2 2.5 3.5 5.15',
)
export const Addresses = twoTone(
  'M12 21s7-5.9 7-11.25a7 7 0 0 0-14 0C5 15.1 12 21 12 21Z',
  'M12 12.25a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z',
)
export const Stethoscope = twoTone(
  'M5.25 3.75H4.5a1.25 1.25 0 0 0-1.25 1.25v3.5a4.75 4.75 0 0 0 9.5 0V5a1.25 1.25 0 0 0-1.25-1.25h-.75M8 13.25v2a5.25 5.25 0 0 0 10.5 0V13',
  'M18.5 13a2.25 2.25 0 1 0 0-4.5 2.25 2.25 0 0 0 0 4.5Z',
)
export const Invoice = twoTone(
  'M6 3.5h12a1 1 0 0 1 1 1v16l-2.3-1.5-2.35 1.5L12 19l-2.35 1.5L7.3 19 5 20.5v-16a1 1 0 0 1 1-1Z',
  'M9 7.25h6M9 9.75h6M9 7.25h1.5a2.5 2.5 0 0 1 0 5H9l3.75 3.5',
)
export const LeavingDoor = twoTone(
  'M13.5 4H6.5A1.5 1.5 0 0 0 5 5.5v13A1.5 1.5 0 0 0 6.5 20h7',
  'M10 12h10.25m-3.5-3.5 3.5 3.5-3.5 3.5',
)
