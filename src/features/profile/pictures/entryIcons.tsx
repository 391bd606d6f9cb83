/*
 * Makes the two-coloured icons by laying an accent sign over a plain one. Each name needs a second
 * sign with "Accent" at its end.
 */
import { Colors } from '@/ui/kit/colors'
import { type IconProps, Sign } from '@/ui/pictures/Sign'

type Entry = 'family' | 'addresses' | 'stethoscope' | 'invoice' | 'leavingDoor'

/** A line icon with one part in the accent colour. */
function twoTone(name: Entry) {
  // `color` changes only the plain sign below; the accent stays orange.
  const Icon = ({ size, color = Colors.deepGreen120 }: IconProps) => (
    <Sign name={`${name}Accent`} size={size} color={Colors.orange100} under={{ [name]: color }} />
  )
  return Icon
}

export const Family = twoTone('family')
export const Addresses = twoTone('addresses')
export const Stethoscope = twoTone('stethoscope')
export const Invoice = twoTone('invoice')
export const LeavingDoor = twoTone('leavingDoor')
