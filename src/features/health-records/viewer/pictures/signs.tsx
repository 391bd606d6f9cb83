import { Circle, Path, Svg } from 'react-native-svg'
import { lineIcon } from '@/ui/pictures/LineIcon'

/** An arrow down into a tray. */
export const DownloadArrow = lineIcon(
  'M12 4v11m-4.5-4.5L12 15l4.5-4.5M5 15.5v2A2.5 2.5 0 0 0 7.5 20h9a2.5 2.5 0 0 0 2.5-2.5v-2',
)

/** An arrow that leaves a page. */
export const Unfold = lineIcon(
  'M12 14.5V3.75M8 7.5l4-4 4 4M8.5 10.5H7A1.5 1.5 0 0 0 5.5 12v7A1.5 1.5 0 0 0 7 20.5h10a1.5 1.5 0 0 0 1.5-1.5v-7a1.5 1.5 0 0 0-1.5-1.5h-1.5',
)

export const RoundDownload = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    <Circle cx={12} cy={12} r={11} fill="#ffffff" />
    <Path
      d="M12 6.5v7.75m-3.25-3.25L12 14.25 15.25 11M8 17.25h8"
      stroke="#ff970a"
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
