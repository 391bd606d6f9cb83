import { lookUp } from '@/core/plainObjects'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Sign, type SignProps } from '@/ui/pictures/Sign'

type Tones = { tile: string; shine: string; ink: string; shadow: number }

const LIGHT: Tones = { tile: '#cde5df', shine: '#e5f4f0', ink: '#244c44', shadow: 0.32 }
const DARK: Tones = { tile: '#244c44', shine: '#2f6358', ink: '#ffffff', shadow: 0.1 }
const ORANGE = '#ff970a'

type Drawing = Pick<SignProps, 'name' | 'color' | 'under'>

const callback = ({ ink }: Tones): Drawing => ({
  name: 'channelWaves',
  color: ORANGE,
  under: { channelReceiver: ink },
})
const whatsapp = (): Drawing => ({
  name: 'channelSmallReceiver',
  color: '#ffffff',
  under: { channelBubble: '#01b37a' },
})
const prescription = ({ ink }: Tones): Drawing => ({
  name: 'channelPrescription',
  color: '#ffffff',
  under: { channelPage: ink, channelPageCorner: ORANGE },
})

/** The icons by their names in the configuration. The light ones stand on the home page's dark header. */
const ICONS = {
  callback: { draw: callback, tones: LIGHT },
  whatsapp: { draw: whatsapp, tones: LIGHT },
  prescription: { draw: prescription, tones: LIGHT },
  callbackDark: { draw: callback, tones: DARK },
  whatsappDark: { draw: whatsapp, tones: DARK },
}

type ChannelIconProps = { name: string; size: number; hasShadow?: boolean }

/** Draws nothing for an unknown name. The shadow lies beneath the tile, and as much room is left on its other sides. */
export function ChannelIcon({ name, size, hasShadow }: ChannelIconProps) {
  const icon = lookUp(ICONS, name)
  if (!icon) return null
  const { tones, draw } = icon
  const { under, ...drawing } = draw(tones)
  const tile = { channelTile: tones.tile, channelShine: tones.shine }
  const shadow = hasShadow && { channelShadow: withOpacity(Colors.black, tones.shadow) }
  return <Sign {...drawing} isFixed size={(size * 56) / 44} under={{ ...shadow, ...tile, ...under }} />
}
