import { Path } from 'react-native-svg'
import { LineIcon } from '@/ui/pictures/LineIcon'

/** A line icon in the deep green of the drawings, over one patch of colour. */
export function patchedIcon(line: string, patch: string, fill: string) {
  const Icon = ({ size }: { size: number }) => (
    <LineIcon size={size} color="#244c44">
      <Path d={patch} fill={fill} stroke="none" />
      <Path d={line} strokeWidth={1.5} />
    </LineIcon>
  )
  return Icon
}

export const CartSign = patchedIcon(
  'M2.5 4h2.7l2.6 12.5H18.5M5.9 7H21l-2 6.75H7.3M9.5 19.25a.75.75 0 1 0 .01 0Zm7.5 0a.75.75 0 1 0 .01 0Z',
  'M5.9 7H21l-2 6.75H7.3Z',
  '#ffac3b',
)

export const MemberSign = patchedIcon(
  'M12 3.5a3.75 3.75 0 1 0 .01 0ZM4.5 20.5c0-4 3.2-6.25 7.5-6.25s7.5 2.25 7.5 6.25Z',
  'M4.5 20.5c0-4 3.2-6.25 7.5-6.25s7.5 2.25 7.5 6.25Z',
  '#ffac3b',
)

/** A tube with a sample in it. */
export const TestSign = patchedIcon(
  'M7 2.75h10M8.5 2.75v15a3.5 3.5 0 0 0 7 0v-15M12.75 6.5h2.75m-2.75 3h2.75',
  'M8.5 12.5h7v5.25a3.5 3.5 0 0 1-7 0Z',
  '#ffac3b',
)

const BOARD = 'M7 4.5h10a2 2 0 0 1 2 2v12.75a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6.5a2 2 0 0 1 2-2Z'

/** A clipboard with a heartbeat. */
export const CheckupSign = patchedIcon(
  `${BOARD}M9.5 2.75h5v3.5h-5ZM7.75 14h2l1.5-3.25 1.75 6 1.25-2.75h2`,
  BOARD,
  '#ccf0e4',
)

export const PrescriptionSign = patchedIcon(
  `${BOARD}M9 15V8.5h2.25a1.75 1.75 0 0 1 0 3.5H9m2 0 4.5 5.75m0-3.5L12 17.75`,
  BOARD,
  '#ffeace',
)
