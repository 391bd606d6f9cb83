import { Circle, Path, Rect } from 'react-native-svg'
import { lineIcon, LineIcon, type IconProps } from '@/ui/pictures/LineIcon'

export const CameraIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M3 9a2 2 0 0 1 2-2h2.500L9 4.500h6L16.5 7H19a2 2 0 0 1 2 2v8.500a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2Z" />
    <Circle cx={12} cy={13} r={3.25} />
  </LineIcon>
)

export const ImageIcon = (props: IconProps) => (
  <LineIcon {...props}>
    <Rect x={3.5} y={4} width={17} height={16} rx={2.5} />
    <Circle cx={9} cy={9.5} r={1.5} />
    <Path d="m5 19.5 9.5-7.5 6 4.5" />
  </LineIcon>
)

export const DocumentIcon = lineIcon(
  'M13.5 3H7a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V8.500Zm0 0v4a1.5 1.5 0 0 0 1.5 1.500h4M8.75 13h6.500m-6.5 3.750h4',
)

export const PaperClip = lineIcon(
  'm19.5 11.5-7.4 7.400a4.6 4.6 0 0 1-6.5-6.500l7.7-7.700a3.1 3.1 0 0 1 4.4 4.400l-7.5 7.500a1.55 1.55 0 0 1-2.2-2.200l6.7-6.7',
)

export const UploadIcon = lineIcon(
  'M12 16V4.500m-4.500 4.250L12 4.250l4.500 4.500M4.500 15v3a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-3',
)
