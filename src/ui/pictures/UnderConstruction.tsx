import { Circle, Ellipse, Path, Rect, Svg } from 'react-native-svg'

/** A page of which only the outline is there yet. */
export const UnderConstruction = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 200 160" fill="none">
    <Path d="M24 84C18 46 52 16 98 14s84 24 80 66-34 62-82 62-68-26-72-58Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <Rect x={62} y={30} width={76} height={106} rx={12} fill="#fff" stroke="#244c44" strokeWidth={2.25} />
    <Rect x={72} y={44} width={56} height={26} rx={6} fill="#e5f7f1" />
    <Path
      d="m80 62 8-8 7 6 9-10 8 8"
      stroke="#01b37a"
      strokeWidth={2.25}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M74 82h52M74 94h38M74 106h46"
      stroke="#c8d2cf"
      strokeWidth={4}
      strokeLinecap="round"
      strokeDasharray="10 9"
    />
    <Path
      d="m128 122 30-34 10 9-30 34-13 4Z"
      fill="#ff970a"
      stroke="#244c44"
      strokeWidth={2.25}
      strokeLinejoin="round"
    />
    <Path d="m152 95 10 9" stroke="#244c44" strokeWidth={2.25} />
    <Circle cx={42} cy={52} r={4} fill="#ffc16c" />
    <Path d="M160 44v9m-4.5-4.5h9" stroke="#01b37a" strokeWidth={2.25} strokeLinecap="round" />
  </Svg>
)
