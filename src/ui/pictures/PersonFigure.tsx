import type { PersonColors } from '@/ui/pictures/personColors'
import { Sign } from '@/ui/pictures/Sign'

type FigureProps = { size: number; color: string }

/** The one figure by which the app draws a person. */
export const PersonFigure = (props: FigureProps) => <Sign {...props} isFixed name="person" />

type DiscProps = { size: number; colors: PersonColors }

/** The figure on a disc with a visible edge: a white figure would disappear on a white page. */
export const PersonDisc = ({ size, colors: { own, isOutlined } }: DiscProps) => (
  <Sign
    isFixed
    name="personOnDisc"
    size={size}
    color={isOutlined ? own : '#ffffff'}
    under={{ disc: own, ...(isOutlined && { innerDisc: '#ffffff' }) }}
  />
)
