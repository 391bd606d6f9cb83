import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/** A magnifier over an empty place where a parcel should stand. */
export const LostOrder = ({ width }: { width: number }) => (
  <Svg width={width} height={width * 0.8} viewBox="0 0 200 160" fill="none" role="presentation">
    <Path d="M22 86C16 48 50 14 98 12s86 26 82 68-36 62-84 62-68-22-74-56Z" fill="#fff4e6" />
    <Ellipse cx={100} cy={144} rx={64} ry={5} fill="#ffeace" />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.25}>
      <Path d="m40 66 52-17 52 17v56l-52 17-52-17Z" fill="#ffffff" stroke="#9cccbf" strokeDasharray="7 7" />
      <Path d="m40 66 52 17 52-17M92 83v56" stroke="#9cccbf" strokeDasharray="7 7" />
      <Path d="m137 113 24 25" stroke="#244c44" strokeWidth={13} />
      <Path d="m139 115 21 22" stroke="#ff970a" strokeWidth={8} />
      <Circle cx={115} cy={88} r={31} fill="#e5f7f1" stroke="#244c44" />
      <Circle cx={115} cy={88} r={24} fill="#ffffff" stroke="#244c44" />
      <Path d="M106 83v1.5m18-1.5v1.5" stroke="#244c44" strokeWidth={3.25} />
      <Path d="M108 98q7-6 14 0" stroke="#244c44" />
      <Path d="M97 78q4-8 12-10" stroke="#99e1ca" strokeWidth={3} />
      <Path d="M160 44v9m-4.5-4.5h9" stroke="#01b37a" />
    </G>
    <Rect x={30} y={44} width={8} height={8} rx={2} fill="#ffc16c" transform="rotate(18 34 48)" />
    <Circle cx={168} cy={92} r={3.5} fill="#ffc16c" />
  </Svg>
)
