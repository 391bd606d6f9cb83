import { Circle, Path, Svg } from 'react-native-svg'
import { patchedSign } from '@/features/cart/pictures/cartSigns'

export const AddressSign = patchedSign('pinInColour', { pinInColour: '#ffac3b' })
/** A page of results. */
export const ReportSign = patchedSign('results', { results: '#ccf0e4' })

/** Stands after a text that opens a sheet with details. */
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
