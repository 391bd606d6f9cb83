import { Ellipse, Path, Rect, Svg } from 'react-native-svg'
import { lookUp } from '@/core/records'

type Tones = { tile: string; shine: string; ink: string; shadow: number }

const LIGHT: Tones = { tile: '#cde5df', shine: '#e5f4f0', ink: '#244c44', shadow: 0.32 }
const DARK: Tones = { tile: '#244c44', shine: '#2f6358', ink: '#ffffff', shadow: 0.1 }
const ORANGE = '#ff970a'

const RECEIVER =
  'M14.6 12.2c-2.4 1.3-3 3.9-1.8 7.1 2 5.5 6.4 9.9 11.9 11.9 3.2 1.2 5.8.6 7.1-1.8.5-.9.2-1.9-.6-2.500l-3-2.100c-.8-.5-1.7-.4-2.4.2l-1.3 1.300c-3-1.3-5.5-3.8-6.8-6.800l1.3-1.300c.6-.7.7-1.6.2-2.400l-2.1-3c-.6-.8-1.6-1.1-2.5-.6Z'

const callback = ({ ink }: Tones) => (
  <>
    <Path d={RECEIVER} fill={ink} />
    <Path
      d="M24 16.250A4.75 4.75 0 0 1 27.75 20M24.5 11.750a8.75 8.75 0 0 1 7.75 7.75"
      stroke={ORANGE}
      strokeWidth={2}
    />
  </>
)

const whatsapp = () => (
  <>
    <Path d="M22.3 10a12 12 0 1 1-5.7 22.550L10.2 34l1.6-6.200A12 12 0 0 1 22.3 10Z" fill="#01b37a" />
    <Path d={RECEIVER} transform="translate(8.7 8.4) scale(.62)" fill="#ffffff" />
  </>
)

const prescription = ({ ink }: Tones) => (
  <>
    <Path
      d="M12.5 12a2.5 2.5 0 0 1 2.5-2.500h10l6.5 6.500v16a2.5 2.5 0 0 1-2.5 2.500H15a2.5 2.5 0 0 1-2.5-2.500Z"
      fill={ink}
    />
    <Path d="M25 9.500V14a2 2 0 0 0 2 2h4.500Z" fill={ORANGE} />
    <Path
      d="M17.5 27.500V17.750h3a2.75 2.75 0 0 1 0 5.500h-3m3 0 6 7m0-5-4.5 5"
      stroke="#ffffff"
      strokeWidth={1.75}
    />
  </>
)

/** By the names that the configuration knows them by. The light ones stand on the home page's dark header. */
const ICONS = {
  callback: { draw: callback, tones: LIGHT },
  whatsapp: { draw: whatsapp, tones: LIGHT },
  prescription: { draw: prescription, tones: LIGHT },
  callbackDark: { draw: callback, tones: DARK },
  whatsappDark: { draw: whatsapp, tones: DARK },
}

type ChannelIconProps = { name: string; size: number; hasShadow?: boolean }

/** Nothing for a name that isn't known. The shadow lies beneath the tile, and as much room is left above. */
export function ChannelIcon({ name, size, hasShadow }: ChannelIconProps) {
  const icon = lookUp(ICONS, name)
  if (!icon) return null
  const { draw, tones } = icon
  return (
    <Svg
      width={size}
      height={(size * 56) / 44}
      viewBox="0 -6 44 56"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {hasShadow && <Ellipse cx={22} cy={48} rx={15} ry={1.5} fill="#000000" fillOpacity={tones.shadow} />}
      <Rect width={44} height={44} rx={14} fill={tones.tile} />
      <Path
        d="M14 0h16a14 14 0 0 1 9.9 4.1L4.1 39.9A14 14 0 0 1 0 30V14A14 14 0 0 1 14 0Z"
        fill={tones.shine}
      />
      {draw(tones)}
    </Svg>
  )
}
