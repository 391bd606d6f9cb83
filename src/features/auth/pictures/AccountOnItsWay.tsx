import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/** A customer's card, and a clock that asks for patience. */
export const AccountOnItsWay = ({ width, height }: { width: number; height: number }) => (
  <Svg width={width} height={height} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M24 84C18 46 52 16 98 14s84 24 80 66-34 62-82 62-68-26-72-58Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <Rect x={42} y={42} width={104} height={78} rx={12} fill="#ffffff" stroke="#244c44" strokeWidth={2.25} />
    <Circle cx={69} cy={71} r={15} fill="#e5f7f1" />
    <Circle cx={69} cy={67} r={5} fill="#01b37a" />
    <Path d="M59.5 81a9.5 8 0 0 1 19 0 15 15 0 0 1-19 0Z" fill="#01b37a" />
    <G stroke="#c8d2cf" strokeWidth={4} strokeLinecap="round">
      <Path d="M94 65h38M94 77h24" />
      <Path d="M56 102h50" strokeDasharray="10 9" />
    </G>
    <Circle cx={144} cy={112} r={25} fill="#ff970a" stroke="#244c44" strokeWidth={2.25} />
    <Circle cx={144} cy={112} r={17} fill="#ffffff" stroke="#244c44" strokeWidth={2.25} />
    <Path
      d="M144 102v10l7 5"
      stroke="#244c44"
      strokeWidth={2.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Circle cx={34} cy={56} r={4} fill="#ffc16c" />
    <Path d="M164 44v9m-4.5-4.5h9" stroke="#01b37a" strokeWidth={2.25} strokeLinecap="round" />
  </Svg>
)
