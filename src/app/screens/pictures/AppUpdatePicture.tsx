import { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg'

/** A phone that receives a new version of the app. */
export const AppUpdatePicture = ({ width = 290, height = 260 }: { width?: number; height?: number }) => (
  <Svg width={width} height={height} viewBox="0 0 290 260" fill="none" role="presentation">
    <Defs>
      <LinearGradient id="updateScreen" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#e5f7f1" />
        <Stop offset="1" stopColor="#ffffff" />
      </LinearGradient>
      <LinearGradient id="updateArrow" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#ffac3b" />
        <Stop offset="1" stopColor="#ff970a" />
      </LinearGradient>
    </Defs>

    <Path d="M30 138C20 78 70 24 138 20s122 38 126 98-40 112-118 118S40 196 30 138Z" fill="#fff4e6" />
    <Ellipse cx={146} cy={238} rx={96} ry={8} fill="#ffeace" />

    <G stroke="#244c44" strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M60 234c-6-22-4-40 6-56" />
      <Path d="M66 196c-16-2-26-12-26-28 15 0 26 10 26 28Z" fill="#01b37a" />
      <Path d="M62 214c14-4 22-14 20-28-13 2-21 12-20 28Z" fill="#99e1ca" />
    </G>

    <Rect x={98} y={32} width={98} height={202} rx={18} fill="#244c44" />
    <Rect x={104} y={38} width={86} height={190} rx={13} fill="url(#updateScreen)" />
    <Rect x={132} y={43} width={30} height={6} rx={3} fill="#244c44" />

    <Circle cx={147} cy={114} r={35} fill="#ffffff" />
    <Circle cx={147} cy={114} r={35} stroke="#ccf0e4" strokeWidth={6} />
    <Path d="M147 79a35 35 0 1 1-33.3 24.2" stroke="#01b37a" strokeWidth={6} strokeLinecap="round" />
    <Path
      d="M144.6 93.8a3.4 3.4 0 0 1 4.8 0l13 13.4c2.1 2.2.6 5.8-2.4 5.8h-5.5v14.5a4 4 0 0 1-4 4h-7a4 4 0 0 1-4-4V113H134c-3 0-4.5-3.6-2.4-5.8Z"
      fill="url(#updateArrow)"
    />

    <Rect x={118} y={166} width={58} height={7} rx={3.5} fill="#c8d2cf" />
    <Rect x={126} y={180} width={42} height={7} rx={3.5} fill="#dfe6e4" />
    <Rect x={116} y={200} width={62} height={16} rx={8} fill="#ff970a" />
    <Path d="M136 208h22" stroke="#ffffff" strokeWidth={3} strokeLinecap="round" />

    <G stroke="#244c44" strokeWidth={2.5} strokeLinejoin="round">
      <Path
        d="M206 62h34a9 9 0 0 1 9 9v20a9 9 0 0 1-9 9h-18l-12 10v-10h-4a9 9 0 0 1-9-9V71a9 9 0 0 1 9-9Z"
        fill="#ffffff"
      />
      <Path
        d="M223 91c-8-5-11.5-9-11.5-13.6a6 6 0 0 1 11.5-2.4 6 6 0 0 1 11.5 2.4C234.5 82 231 86 223 91Z"
        fill="#ff970a"
      />
      <Path d="M214 176a15 15 0 1 1 30 0 15 15 0 0 1-30 0Z" fill="#e5f7f1" />
      <Path d="m222.5 176.5 4.7 4.7 8.6-9.4" stroke="#01b37a" strokeWidth={3.2} strokeLinecap="round" />
    </G>
    <Path d="M70 74v12m-6-6h12M232 136v8m-4-4h8" stroke="#01b37a" strokeWidth={2.5} strokeLinecap="round" />
    <Circle cx={58} cy={114} r={4} fill="#ffc16c" />
    <Circle cx={84} cy={50} r={3} fill="#ffc16c" />
    <Circle cx={254} cy={152} r={3.5} fill="#ffc16c" />
  </Svg>
)
