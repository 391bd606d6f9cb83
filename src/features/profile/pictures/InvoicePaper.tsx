import { Path, Svg } from 'react-native-svg'

/** A printed bill in rupees, torn off at its lower edge. */
export const InvoicePaper = ({ width = 28 }: { width?: number }) => (
  <Svg width={width} height={(width * 36) / 28} viewBox="0 0 28 36" fill="none">
    <Path d="M3 1h22a2 2 0 0 1 2 2v32l-4.3-3-4.4 3-4.3-3-4.3 3-4.4-3L1 35V3a2 2 0 0 1 2-2Z" fill="#cde5df" />
    <Path d="M1 9V3a2 2 0 0 1 2-2h22a2 2 0 0 1 2 2v6Z" fill="#399980" />
    <Path
      d="M9.5 13h9m-9 4h9M9.5 13H12a4 4 0 0 1 0 8H9.5l6 6"
      stroke="#044c39"
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
