import { Circle, Path, Svg } from 'react-native-svg'
import { patchedIcon } from '@/features/cart/pictures/cartSigns'

const PIN = 'M12 21.25s7.25-6 7.25-11.5a7.25 7.25 0 0 0-14.5 0c0 5.5 7.25 11.5 7.25 11.5Z'
export const AddressSign = patchedIcon(`${PIN}M12 7.25a2.5 2.5 0 1 0 .01 0Z`, PIN, '#ffac3b')

const SHEET = 'M6.5 3h8l4.5 4.5V19a2 2 0 0 1-2 2H6.5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2Z'
/** A page of results. */
export const ReportSign = patchedIcon(`${SHEET}M14.25 3v4.75H19m-11 4.5h4m-4 4h7.5`, SHEET, '#ccf0e4')

/** Stands after what opens a sheet with more about it. */
export const MoreSign = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Circle cx={12} cy={12} r={9} fill="#e5f7f1" />
    <Path
      d="m10.5 8 4 4-4 4"
      stroke="#077f60"
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
