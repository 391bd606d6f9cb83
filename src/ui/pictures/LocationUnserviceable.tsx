import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg'

/** A pin on a map where the roads haven't reached yet. */
export const LocationUnserviceable = ({ width = 250, height = 260 }: { width?: number; height?: number }) => (
  <Svg width={width} height={height} viewBox="0 0 250 260" fill="none">
    <Path d="M26 128C18 76 62 28 118 24s104 34 110 88-14 104-66 118S34 182 26 128Z" fill="#fff4e6" />
    <Ellipse cx={126} cy={226} rx={92} ry={9} fill="#ffeace" />

    <G strokeLinejoin="round">
      <Path d="m38 148 56-20v82l-56 16Z" fill="#ccf0e4" />
      <Path d="m94 128 62 18v80l-62-16Z" fill="#e5f7f1" />
      <Path d="m156 146 56-20v80l-56 20Z" fill="#ccf0e4" />
      <Path
        d="m38 148 56-20 62 18 56-20v80l-56 20-62-16-56 16Zm56-20v82m62-64v80"
        stroke="#244c44"
        strokeWidth={2.5}
      />
    </G>
    <Path d="M39 190c22-14 36-2 55-8s30-16 44-10" stroke="#ffffff" strokeWidth={7} strokeLinecap="round" />
    <Path d="M174 220c2-26 14-34 37-42" stroke="#ffffff" strokeWidth={7} strokeLinecap="round" />
    <Path
      d="M146 176c12 6 20 12 28 12"
      stroke="#01b37a"
      strokeWidth={2.5}
      strokeDasharray="1 7"
      strokeLinecap="round"
    />

    <Ellipse cx={126} cy={170} rx={19} ry={5.5} fill="#244c44" opacity={0.18} />
    <Path
      d="M126 168s-44-37-44-74a44 44 0 0 1 88 0c0 37-44 74-44 74Z"
      fill="#ff970a"
      stroke="#244c44"
      strokeWidth={2.5}
      strokeLinejoin="round"
    />
    <Path d="M96 92a30 30 0 0 1 22-27" stroke="#ffd59d" strokeWidth={4} strokeLinecap="round" />
    <Circle cx={126} cy={94} r={21} fill="#ffffff" stroke="#244c44" strokeWidth={2.5} />
    <Path d="m119 87 14 14m0-14-14 14" stroke="#244c44" strokeWidth={3.25} strokeLinecap="round" />

    <Path
      d="M186 70a11 11 0 0 1 21-4 9 9 0 0 1 5 17h-25a7 7 0 0 1-1-13Z"
      fill="#ffffff"
      stroke="#244c44"
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path
      d="M34 96a8 8 0 0 1 15-3 7 7 0 0 1 4 13H35a5 5 0 0 1-1-10Z"
      fill="#ffffff"
      stroke="#244c44"
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Rect x={186} y={108} width={5} height={16} rx={2.5} fill="#244c44" />
    <Circle cx={188.5} cy={102} r={11} fill="#01b37a" />
    <Path d="M184 101a5 5 0 0 1 5-5" stroke="#99e1ca" strokeWidth={2} strokeLinecap="round" />
    <Circle cx={62} cy={54} r={3.5} fill="#ffc16c" />
    <Circle cx={218} cy={142} r={3} fill="#ffc16c" />
    <Path d="M170 40v8m-4-4h8" stroke="#01b37a" strokeWidth={2} strokeLinecap="round" />
  </Svg>
)
