/*
 * Draws a word of six letters as one stroked path of fixed size.
 */
import { Path, Svg } from 'react-native-svg'

/**
 * Each letter starts with an absolute M, so the strings can be joined without a separator and no
 * letter depends on where the last one ended.
 */
const LETTERS = [
  'M10.5 3v9.75a4 4 0 0 1-8 0',
  'M17 3v8.75a5 5 0 0 0 10 0V3',
  'M42 5.25C41 3.75 39.5 3 37.75 3c-2.5 0-4.25 1.4-4.25 3.5 0 4.5 9 2.5 9 7 0 2.1-2 3.5-4.5 3.5-2.1 0-3.9-.9-5-2.5',
  'M49 17V3h5.25a4.25 4.25 0 0 1 0 8.5H49',
  'M61.5 17l6-14 6 14m-9.75-4.75h7.5',
  'M76.5 3l5.75 7.5L88 3m-5.75 7.5V17',
]

export const PaymentProviderLogo = () => (
  <Svg width={90} height={20} viewBox="0 0 90 20" fill="none" role="presentation">
    <Path
      d={LETTERS.join('')}
      stroke="#3c3c3c"
      strokeWidth={2.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
