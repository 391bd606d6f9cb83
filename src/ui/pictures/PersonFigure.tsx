import { Circle, Path, Svg } from 'react-native-svg'
import type { PersonColors } from '@/ui/pictures/personColors'

type FigureProps = { size: number; color: string }

/** The one figure by which the app draws a person. It is a little taller than wide, and its size is the height. */
export const PersonFigure = ({ size, color }: FigureProps) => (
  <Svg width={(size * 30) / 34} height={size} viewBox="0 0 30 34" fill={color} role="presentation">
    <Circle cx={15} cy={8.5} r={7.5} />
    <Path d="M1 34c0-9.5 5.5-15 14-15s14 5.5 14 15Z" />
  </Svg>
)

type DiscProps = { size: number; colors: PersonColors }

/** The figure on a disc. */
export const PersonDisc = ({ size, colors: { own, isOutlined } }: DiscProps) => {
  const figure = isOutlined ? own : '#ffffff'
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" role="presentation">
      <Circle cx={24} cy={24} r={24} fill={own} />
      {isOutlined && <Circle cx={24} cy={24} r={21.5} fill="#ffffff" />}
      <Circle cx={24} cy={18.75} r={7.75} fill={figure} />
      <Path d="M8.9 42.6C10.6 33.6 16 29.4 24 29.4s13.4 4.2 15.1 13.2a24 24 0 0 1-30.2 0Z" fill={figure} />
    </Svg>
  )
}
