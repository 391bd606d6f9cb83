import { Circle, Path, Svg } from 'react-native-svg'
import { sign } from '@/ui/pictures/Sign'

/** An arrow down into a tray. */
export const DownloadArrow = sign('downloadArrow')

/** An arrow that leaves a page. */
export const Unfold = sign('unfold')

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
